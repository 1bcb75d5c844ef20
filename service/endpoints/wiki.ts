/*
 * Serves an encyclopedia of terms: lists of all terms or of one category, a selection of terms and
 * tags, and the details of one term. Terms and news articles go through the same `termRow`, and
 * `counted` pages the lists. Details are linked by tags and text: a term's tags choose exchanges,
 * wallets and related terms, and its text is searched for coin symbols.
 */
import { escape, sortBy } from 'es-toolkit'
import { coins } from '../market/coins'
import { exchanges } from '../market/exchanges'
import { HOT, newsBefore } from '../market/news'
import { chance } from '../market/noise'
import { categories, terms } from '../market/terms'
import { wallets } from '../market/wallets'
import { Refusal } from '../params'
import type { Endpoints, ParamsOf } from '../endpoint'

type Term = typeof terms[number]

/**
 * Each name brings its own comma, so a and b become `a,b,` and an empty list stays an empty
 * string.
 */
const joined = (names: string[]) => names.map(name => `${name},`).join('')

/** The editors close most lists with a comma, and some not. */
const untidy = (names: string[], { id }: Term) => id % 3 ? joined(names) : names.join(', ')

const termRow = ({ id, name, text, tags }: Term) => ({ id, unonname: name, description: `<p>${escape(text)}</p>`, tagsname: joined(tags) })

function counted<Row>(rows: Row[], params: ParamsOf<'encyclopediaList'>) {
  // The total counts the rows before paging. With no rows at all the list is null and the page is
  // not looked at.
  return { total_count: rows.length, list: rows.length ? params.page(rows, 'pageSize').rows : null }
}

function askedTerm(params: ParamsOf<'encyDetail'>): Term {
  params.choice('uid', [1])
  const term = terms.find(({ id }) => id === params.count('unonid'))
  if (!term) throw new Refusal(404, '词条不存在')
  return term
}

function explanation({ id, text, tags }: Term): string {
  // Related are the terms with the same first tag, at most three, in the order of `terms`. The
  // term itself is left out.
  const related = terms.filter(other => other.id !== id && other.tags[0] === tags[0]).slice(0, 3)
    .map(other => `<li><a href="/wiki/${other.id}.html">${other.name}</a>：${escape(other.text)}</li>`)
  // The text becomes part of HTML, so its special characters are escaped first. The heading is
  // dropped together with an empty list.
  return `<p>${escape(text)}</p>${related.length ? `<h3>延伸阅读</h3><ul>${related.join('')}</ul>` : ''}`
}

export const wiki: Endpoints = {
  encyclopediaList: params => counted(terms.map(termRow), params),
  encyclopediaTagList: (params, { now }) => {
    const category = categories.find(({ tagId }) => tagId === params.count('tagId'))
    if (!category) throw new Refusal(404, '分类不存在')
    const own = terms.filter(({ tags }) => tags.includes(category.tagname))
    if (params.choice('type', [0, 1]) === 0) return counted(own.map(termRow), params)
    // nobody writes about the smallest categories
    const articles = newsBefore(HOT, now - category.tagId * 200_000, own.length > 2 ? 2 * own.length - 1 : 0)
    // Articles are given the shape of a term, with the category as their only tag, so that
    // `termRow` can write them. A category with three terms asks for 2 * 3 - 1 = 5 articles, one
    // with two asks for none.
    return counted(articles.map(({ id, title, content }) => termRow({ id, name: title, text: content, tags: [category.tagname] })), params)
  },
  encyHotWordsList: params => ({
    unon: sortBy(terms, [({ id }) => chance(id, 1)]).slice(0, 12).map(({ id, name }) => ({ unonid: id, unonname: name })),
    tags: categories.slice(0, params.count('tapnumber')),
  }),
  encyDetail: (params) => {
    const term = askedTerm(params)
    // Names at most two, and only if the term has the tag; otherwise the list is empty and so is
    // the text.
    const ofCategory = (tag: string, names: string[]) => untidy(term.tags.includes(tag) ? names.slice(0, 2) : [], term)
    return {
      unonname: term.name, content: explanation(term),
      coincode: untidy(coins().slice(0, 20).filter(({ symbol }) => term.text.includes(symbol)).map(({ code }) => code), term),
      exchangecode: ofCategory('交易', exchanges().map(({ code }) => code)),
      walletname: ofCategory('钱包', wallets().map(({ name }) => name)),
      tagitemmodel: term.tags.length ? categories.filter(({ tagname }) => term.tags.includes(tagname)) : null,
    }
  },
  encyclpediaTap: (params) => {
    // Called only for its refusal: an unknown term gets a 404, a known one null.
    askedTerm(params)
    return null
  },
}

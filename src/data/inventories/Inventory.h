#pragma once

#include <memory>
#include <utility>
#include <vector>

#include "src/app/PerPlayer.h"

/// Things somebody has, in the order they came. An entry is made from the `number` of a table's record and points to
/// it by `row`, which is never null: what the table doesn't know is left out. An entry stays where it is until it is
/// removed; who needs one for longer than a frame copies it.
template <class Entry>
class OwnedList {
 public:
  /// Null when there is none.
  Entry* get(int number) const {
    return first([=](const Entry& entry) { return entry.number == number; });
  }
  std::vector<Entry*> getList() const {
    return where([](const Entry&) { return true; });
  }
  /// The first that is so; null when none is.
  template <class Condition>
  Entry* first(const Condition& isSo) const {
    for (const auto& entry : entries_)
      if (isSo(*entry)) return entry.get();
    return nullptr;
  }
  /// All that are so.
  template <class Condition>
  std::vector<Entry*> where(const Condition& isSo) const {
    std::vector<Entry*> list;
    for (const auto& entry : entries_)
      if (isSo(*entry)) list.push_back(entry.get());
    return list;
  }

  Entry& append(Entry entry) { return *entries_.emplace_back(std::make_unique<Entry>(std::move(entry))); }
  /// The entry of that number, made when it is missing; null when the table doesn't know it.
  Entry* entryOf(int number) {
    if (Entry* known = get(number)) return known;
    Entry entry(number);
    return entry.row ? &append(std::move(entry)) : nullptr;
  }
  template <class Condition>
  void removeWhere(const Condition& isSo) {
    std::erase_if(entries_, [&](const auto& entry) { return isSo(*entry); });
  }
  void clear() { entries_.clear(); }

 private:
  std::vector<std::unique_ptr<Entry>> entries_;
};

/// What the player has of one table: the server's replies fill it, everybody reads it.
template <class Entry, class Self>
class Inventory : public OwnedList<Entry> {
 public:
  static Self* getInstance() {
    static Self inventory;
    static const PerPlayer own([] { getInstance()->clear(); });
    return &inventory;
  }
  Inventory(const Inventory&) = delete;
  Inventory& operator=(const Inventory&) = delete;

 protected:
  Inventory() = default;
};

/// So many pieces of one thing.
template <class Table>
struct Pieces {
  explicit Pieces(int number) : number(number), row(Table::getInstance()->getItemByID(number)) {}

  int number;
  int amount = 0;
  decltype(Table::getInstance()->getItemByID(0)) row;
};

/// An inventory of things that are counted.
template <class Table, class Self>
class Stock : public Inventory<Pieces<Table>, Self> {
 public:
  /// What the server says there is.
  void set(int number, int amount) {
    if (auto* own = this->entryOf(number)) own->amount = amount;
  }
  void add(int number, int amount) {
    if (auto* own = this->entryOf(number)) own->amount += amount;
  }
};

#pragma once

#include <memory>
#include <utility>
#include <vector>

#include "src/app/ClearAtSignOut.h"

/// A list of things that somebody has, in the order in which they were added. Most entries have the `number` of a
/// record in a table, and a `row` that points to this record. `row` is never null, because things that aren't in the
/// table are left out. A pointer to an entry is valid until the entry is removed. If you need an entry for longer
/// than a frame, copy it.
template <class Entry>
class OwnedList {
 public:
  /// Returns the entry with this number, or null.
  Entry* get(int number) const {
    return first([=](const Entry& entry) { return entry.number == number; });
  }
  std::vector<Entry*> getList() const {
    return where([](const Entry&) { return true; });
  }
  template <class Condition>
  Entry* first(const Condition& condition) const {
    for (const auto& entry : entries_)
      if (condition(*entry)) return entry.get();
    return nullptr;
  }
  template <class Condition>
  std::vector<Entry*> where(const Condition& condition) const {
    std::vector<Entry*> list;
    for (const auto& entry : entries_)
      if (condition(*entry)) list.push_back(entry.get());
    return list;
  }

  Entry& append(Entry entry) { return *entries_.emplace_back(std::make_unique<Entry>(std::move(entry))); }
  /// Returns the entry with this number, and adds it if necessary. Null if the table doesn't contain the number.
  Entry* getOrAdd(int number) {
    if (Entry* known = get(number)) return known;
    Entry entry(number);
    return entry.row ? &append(std::move(entry)) : nullptr;
  }
  template <class Condition>
  void removeWhere(const Condition& condition) {
    std::erase_if(entries_, [&](const auto& entry) { return condition(*entry); });
  }
  void clear() { entries_.clear(); }

 private:
  std::vector<std::unique_ptr<Entry>> entries_;
};

/// The things of one table that the player has. The server's replies fill the list, and the whole game reads it.
template <class Entry, class Self>
class Inventory : public OwnedList<Entry> {
 public:
  static Self* getInstance() {
    static Self inventory;
    static const ClearAtSignOut atSignOut([] { getInstance()->clear(); });
    return &inventory;
  }
  Inventory(const Inventory&) = delete;
  Inventory& operator=(const Inventory&) = delete;

 protected:
  Inventory() = default;
};

/// A thing, such as a piece of furniture, and how many of them somebody has.
template <class Table>
struct CountedItem {
  explicit CountedItem(int number) : number(number), row(Table::getInstance()->getItemByID(number)) {}

  int number;
  int amount = 0;
  decltype(Table::getInstance()->getItemByID(0)) row;
};

template <class Table, class Self>
class CountedInventory : public Inventory<CountedItem<Table>, Self> {
 public:
  void set(int number, int amount) {
    if (auto* item = this->getOrAdd(number)) item->amount = amount;
  }
  void add(int number, int amount) {
    if (auto* item = this->getOrAdd(number)) item->amount += amount;
  }
};

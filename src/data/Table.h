#pragma once

#include <algorithm>
#include <array>
#include <concepts>
#include <cstdint>
#include <cstdlib>
#include <deque>
#include <functional>
#include <iterator>
#include <optional>
#include <string>
#include <type_traits>
#include <utility>
#include <vector>

#include "engine/Log.h"
#include "src/app/Text.h"
#include "src/app/ZupUtility.h"
#include "src/data/cZupPlistManager.h"

/// What a text in a table counts as when a record holds a yes or no.
enum class Yes { isOne, isNotZero, isNotNegative };

/// One column of a table: its key in the file and the member it goes to. The member's type says how the text is read:
/// int, int64_t, an enum, float and text, or a list of them that is separated by commas. What a list has no room for
/// is dropped.
template <class Record>
class Column {
 public:
  template <class T>
  Column(const char* key, T Record::*member)
      : key(key), read([member](Record& record, const char* text) { convert(text, record.*member); }) {}
  Column(std::string key, std::function<void(Record&, const char*)> read)
      : key(std::move(key)), read(std::move(read)) {}
  Column(const char* key, bool Record::*member, Yes yes)
      : key(key), read([member, yes](Record& record, const char* text) {
          const int number = std::atoi(text);
          record.*member = yes == Yes::isOne ? number == 1 : yes == Yes::isNotZero ? number != 0 : number >= 0;
        }) {}

  std::string key;
  std::function<void(Record&, const char*)> read;

 private:
  /// Further ones are a slip, and sums of them would overflow.
  static int toInt(const char* text) {
    constexpr long farthest = 100'000'000;
    return static_cast<int>(std::clamp(std::strtol(text, nullptr, 10), -farthest, farthest));
  }
  static void convert(const char* text, int& number) { number = toInt(text); }
  static void convert(const char* text, int64_t& number) { number = std::strtoll(text, nullptr, 10); }
  static void convert(const char* text, float& number) { number = StrToFloat(text); }
  static void convert(const char* text, std::string& copy) { copy = text; }
  template <class Enum>
  requires std::is_enum_v<Enum>
  static void convert(const char* text, Enum& number) { number = static_cast<Enum>(toInt(text)); }
  template <class T, size_t slots>
  static void convert(const char* text, std::array<T, slots>& list) {
    const auto parts = ZupUtility::ArrayByString(text, ",");
    for (size_t i = 0; i < std::min(parts.size(), slots); ++i) convert(parts[i].c_str(), list[i]);
  }
  template <class T>
  static void convert(const char* text, std::vector<T>& list) {
    list.clear();
    for (const auto& part : ZupUtility::ArrayByString(text, ",")) convert(part.c_str(), list.emplace_back());
  }
};

template <class Record>
using Columns = std::vector<Column<Record>>;

/// Reads a file row by row: `nextRecord` answers the record for it. What a row doesn't say stays as it is.
template <class Record, class Next>
void readTable(const PlistTable& file, const Columns<Record>& columns, const Next& nextRecord) {
  std::vector<const Column<Record>*> columnOf;
  for (const std::string_view key : file.keys) {
    const auto column = std::ranges::find(columns, key, &Column<Record>::key);
    if (column == columns.end()) logLine("table %s: nobody reads %s", file.path.c_str(), std::string(key).c_str());
    columnOf.push_back(column == columns.end() ? nullptr : &*column);
  }
  for (const PlistTable::Texts& texts : file.rows) {
    Record& record = nextRecord();
    for (size_t key = 0; key < texts.size(); ++key)
      if (texts[key] && columnOf[key]) columnOf[key]->read(record, texts[key]);
  }
}

/// For a file that fills one record: of the rows that have a key the last one counts.
template <class Record>
void readInto(Record& record, const char* file, const std::type_identity_t<Columns<Record>>& columns) {
  readTable(cZupPlistManager::GetInstance()->take(file), columns, [&]() -> Record& { return record; });
}

/// A game table: one record for each row of a file, in its order. A table is a class of its own that names its
/// columns and adds its look-ups:
///
///   struct GoldData {
///     int index = -1;      // the row's place in the file, where a record has this member
///     std::string Name;    // what a row does not say stays as it is here
///     int Gold = -1;
///   };
///   class GoldDataManager : public Table<GoldData, GoldDataManager> {
///    public:
///     GoldDataManager() { initList("Gold.plist", {{"Name", &GoldData::Name}, {"Gold", &GoldData::Gold}}); }
///     const GoldData* getItemByIdx(int index) const { return first(&GoldData::index, index); }
///   };
///
/// It is read on the first getInstance() after the files were loaded and stays as it is; before that it is empty.
/// Records are never moved or freed: pointers to them may be kept.
template <class Record, class Self>
class Table {
 public:
  static Self* getInstance() {
    static std::optional<Self> table;
    if (!table || (table->isEarly_ && cZupPlistManager::GetInstance()->isLoaded())) table.emplace();
    return &*table;
  }
  Table(const Table&) = delete;
  Table& operator=(const Table&) = delete;

  using List = std::vector<const Record*>;
  /// Every record, in the order of the file.
  const List& getList() const { return list_; }
  const List& getSortList() const { return list_; }

 protected:
  Table() = default;

  void initList(const char* file, const Columns<Record>& columns) {
    initList(cZupPlistManager::GetInstance()->take(file), columns);
  }
  void initList(const PlistTable& file, const Columns<Record>& columns) {
    readTable(file, columns, [&]() -> Record& { return records_.emplace_back(); });
    for (Record& record : records_) {
      if constexpr (requires { record.index; }) record.index = static_cast<int>(list_.size());
      list_.push_back(&record);
    }
  }

  /// The first record that is so; null when there is none.
  template <class Condition>
  requires std::predicate<Condition, const Record&>
  const Record* first(const Condition& isSo) const {
    const auto found = std::find_if(list_.begin(), list_.end(), [&](const Record* record) { return isSo(*record); });
    return found == list_.end() ? nullptr : *found;
  }
  const Record* first(int Record::*member, int value) const {
    return first([&](const Record& record) { return record.*member == value; });
  }
  /// Every record that is so.
  template <class Condition>
  List where(const Condition& isSo) const {
    List list;
    std::copy_if(list_.begin(), list_.end(), std::back_inserter(list), [&](const Record* r) { return isSo(*r); });
    return list;
  }

  std::deque<Record> records_;
  List list_;

 private:
  const bool isEarly_ = !cZupPlistManager::GetInstance()->isLoaded();
};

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

/// For a column that fills a bool: which of its numbers mean true.
enum class TrueIf { isOne, isNotZero, isNotNegative };

/// One column of a table: its key in the file, and the member that it fills. The member's type decides how the text
/// is read: as int, int64_t, an enum, float or text, or as a list of them, separated by commas. If a list has more
/// values than the member can hold, the rest is ignored.
template <class Record>
class Column {
 public:
  template <class T>
  Column(const char* key, T Record::*member)
      : key(key), read([member](Record& record, const char* text) { convert(text, record.*member); }) {}
  Column(std::string key, std::function<void(Record&, const char*)> read)
      : key(std::move(key)), read(std::move(read)) {}
  Column(const char* key, bool Record::*member, TrueIf condition)
      : key(key), read([member, condition](Record& record, const char* text) {
          const int number = std::atoi(text);
          record.*member = condition == TrueIf::isOne       ? number == 1
                           : condition == TrueIf::isNotZero ? number != 0
                                                            : number >= 0;
        }) {}

  std::string key;
  std::function<void(Record&, const char*)> read;

 private:
  /// Limits the number, because larger ones are mistakes in the file and their sums would overflow.
  static int toInt(const char* text) {
    constexpr long maximum = 100'000'000;
    return static_cast<int>(std::clamp(std::strtol(text, nullptr, 10), -maximum, maximum));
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

/// Reads a file row by row. For each row, calls `nextRecord`, which returns the record to fill. Members without a
/// value in the row stay as they are.
template <class Record, class Next>
void readTable(const PlistTable& file, const Columns<Record>& columns, const Next& nextRecord) {
  std::vector<const Column<Record>*> columnForKey;
  for (const std::string_view key : file.keys) {
    const auto column = std::ranges::find(columns, key, &Column<Record>::key);
    if (column == columns.end())
      logLine("table %s: the game doesn't use column %s", file.path.c_str(), std::string(key).c_str());
    columnForKey.push_back(column == columns.end() ? nullptr : &*column);
  }
  for (const PlistTable::RowValues& values : file.rows) {
    Record& record = nextRecord();
    for (size_t key = 0; key < values.size(); ++key)
      if (values[key] && columnForKey[key]) columnForKey[key]->read(record, values[key]);
  }
}

/// Reads a file into a single record. If several rows have the same key, the last one counts.
template <class Record>
void readInto(Record& record, const char* file, const std::type_identity_t<Columns<Record>>& columns) {
  readTable(cZupPlistManager::GetInstance()->takeTable(file), columns, [&]() -> Record& { return record; });
}

/// A game table: one record for each row of a file, in its order. A table is a class of its own that names its
/// columns and adds its look-ups:
///
///   struct GoldData {
///     int index = -1;      // filled in with the number of the row, from 0, if the record has this member
///     std::string Name;    // keeps this value if the row has none
///     int goldAmount = -1;
///   };
///   class GoldDataManager : public Table<GoldData, GoldDataManager> {
///    public:
///     GoldDataManager() { initList("Gold.plist", {{"Name", &GoldData::Name}, {"Gold", &GoldData::goldAmount}}); }
///     const GoldData* getItemByIdx(int index) const { return first(&GoldData::index, index); }
///   };
///
/// The file is read by the first getInstance() after the files were loaded. Before that, the table is empty. Records
/// are never moved or deleted, so pointers to them may be kept.
template <class Record, class Self>
class Table {
 public:
  static Self* getInstance() {
    static std::optional<Self> table;
    if (!table || (table->wasMadeBeforeLoading_ && cZupPlistManager::GetInstance()->hasBegunLoading()))
      table.emplace();
    return &*table;
  }
  Table(const Table&) = delete;
  Table& operator=(const Table&) = delete;

  using List = std::vector<const Record*>;
  /// Every record, in the order of the file.
  const List& getList() const { return list_; }
  /// Isn't sorted: returns the same as getList(). A table that does sort its records has its own function.
  const List& getSortList() const { return list_; }

 protected:
  Table() = default;

  void initList(const char* file, const Columns<Record>& columns) {
    initList(cZupPlistManager::GetInstance()->takeTable(file), columns);
  }
  void initList(const PlistTable& file, const Columns<Record>& columns) {
    readTable(file, columns, [&]() -> Record& { return records_.emplace_back(); });
    for (Record& record : records_) {
      if constexpr (requires { record.index; }) record.index = static_cast<int>(list_.size());
      list_.push_back(&record);
    }
  }

  /// Returns the first record that meets the condition, or null.
  template <class Condition>
  requires std::predicate<Condition, const Record&>
  const Record* first(const Condition& condition) const {
    const auto found =
        std::find_if(list_.begin(), list_.end(), [&](const Record* record) { return condition(*record); });
    return found == list_.end() ? nullptr : *found;
  }
  const Record* first(int Record::*member, int value) const {
    return first([&](const Record& record) { return record.*member == value; });
  }
  template <class Condition>
  List where(const Condition& condition) const {
    List list;
    std::copy_if(list_.begin(), list_.end(), std::back_inserter(list),
                 [&](const Record* record) { return condition(*record); });
    return list;
  }

  std::deque<Record> records_;
  List list_;

 private:
  const bool wasMadeBeforeLoading_ = !cZupPlistManager::GetInstance()->hasBegunLoading();
};

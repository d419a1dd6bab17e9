#include "content/publish/Table.h"

#include <algorithm>
#include <fstream>
#include <regex>
#include <stdexcept>
#include <utility>

#include "engine/Utf8.h"

namespace {

std::string trimmed(const std::string& text) {
  constexpr const char* blank = " \t";
  const size_t begin = text.find_first_not_of(blank);
  return begin == std::string::npos ? "" : text.substr(begin, text.find_last_not_of(blank) - begin + 1);
}

bool isUtf8(const std::string& text) {
  for (size_t at = 0, length = 0; at < text.size(); at += length) {
    length = utf8::characterLength(text, at);
    if (length == 1 && static_cast<unsigned char>(text[at]) >= 0x80) return false;
  }
  return true;
}

std::vector<std::string> cells(const std::string& line) {
  std::vector<std::string> cells;
  for (size_t begin = 0, end = 0; end != std::string::npos; begin = end + 1) {
    end = line.find('|', begin);
    cells.push_back(trimmed(line.substr(begin, end - begin)));
  }
  return cells;
}

/// Replaces each {key} in the text by the row's own value for that key. With {key:3}, the value gets zeros in front
/// until it has three digits.
std::string filled(std::string text, const Row& row) {
  static const std::regex place(R"(\{([^:}]+)(?::(\d+))?\})");
  for (std::smatch found; std::regex_search(text, found, place);) {
    const auto field = row.find(found[1]);
    if (field == row.end()) throw std::runtime_error("a row has nothing to put in place of " + found.str());
    std::string value = field->second;
    if (found[2].matched) value.insert(0, std::max(std::stoul(found[2]), value.size()) - value.size(), '0');
    text = found.prefix().str() + value + found.suffix().str();
  }
  return text;
}

class Reader {
 public:
  void read(const std::string& line) {
    if (const size_t equals = line.find(" = "); equals < line.find('|')) return readField(line, equals);
    if (line == "---") everyRow_ = std::exchange(fields_, {});
    else if (trimmed(line).empty()) endParagraph();
    else if (!fields_.empty()) throw std::runtime_error("this is no \"key = value\": " + line);
    else if (keys_.empty()) keys_ = cells(line);
    else readRow(line);
  }

  Rows finish() {
    endParagraph();
    return std::move(rows_);
  }

 private:
  void readField(const std::string& line, size_t equals) {
    if (!keys_.empty()) throw std::runtime_error("this stands below the keys of a table: " + line);
    const std::string key = trimmed(line.substr(0, equals));
    if (fields_.empty()) firstField_ = key;
    if (!fields_.emplace(key, trimmed(line.substr(equals + 3))).second)
      throw std::runtime_error("its paragraph has this already, an empty line begins the next: " + line);
  }

  void endParagraph() {
    if (!fields_.empty()) add(std::exchange(fields_, {}), firstField_);
  }

  void readRow(const std::string& line) {
    const std::vector<std::string> values = cells(line);
    if (values.size() != keys_.size())
      throw std::runtime_error("a row has more or fewer values than there are keys: " + line);
    Row row;
    for (size_t i = 0; i < keys_.size(); ++i) row[keys_[i]] = values[i];
    add(std::move(row), keys_.front());
  }

  /// Adds a row. If the value of its first key is a range such as 2-4, adds a row for each of these numbers.
  void add(Row row, const std::string& firstKey) {
    static const std::regex several(R"((\d+)-(\d+))");
    std::smatch range;
    const std::string numbers = row[firstKey];
    if (!std::regex_match(numbers, range, several)) return addOne(std::move(row));
    for (int number = std::stoi(range[1]); number <= std::stoi(range[2]); ++number) {
      row[firstKey] = std::to_string(number);
      addOne(row);
    }
  }

  void addOne(Row row) {
    std::erase_if(row, [](const auto& field) { return field.second.empty(); });
    const Row own = row;
    for (const auto& [key, value] : everyRow_)
      if (!own.contains(key)) row[key] = filled(value, own);
    rows_.push_back(std::move(row));
  }

  Row everyRow_;
  std::vector<std::string> keys_;
  Row fields_;  // the lines of the current paragraph
  std::string firstField_;
  Rows rows_;
};

/// How a value is written: 0 is a whole number, 1 a decimal number, 2 a list of numbers, 3 any other text.
int formOf(const std::string& text) {
  if (text == "-1") return 0;  // stands for "none"; there are no other negative numbers
  // The game skips empty elements, and would use the next number instead of the missing one.
  if (("," + text).find(",,") != std::string::npos) return 3;
  constexpr const char* alphabets[] = {"0123456789", "0123456789.", "0123456789-.,"};
  return static_cast<int>(std::ranges::count_if(
      alphabets, [&](const char* alphabet) { return text.find_first_not_of(alphabet) != std::string::npos; }));
}

/// Checks that no value looks less like a number than most values of its column. The game only reads the beginning of
/// a number: something for "18oo" gold would cost 18, and something for "1,800" would cost 1.
void expectNumbers(const Rows& rows) {
  std::map<std::string, std::vector<int>> columns;
  for (const Row& row : rows)
    for (const auto& [key, value] : row) columns[key].push_back(formOf(value));
  for (auto& [key, forms] : columns) std::ranges::sort(forms);
  for (const Row& row : rows)
    for (const auto& [key, value] : row)
      if (const auto& forms = columns[key]; formOf(value) > forms[forms.size() / 2])
        throw std::runtime_error(key + " isn't written like the others: " + value);
}

}  // namespace

Rows readTable(const std::filesystem::path& file) try {
  std::ifstream text(file);
  if (!text) throw std::runtime_error("is not there");
  Reader reader;
  for (std::string line; std::getline(text, line);) {
    if (line.starts_with("\uFEFF")) line.erase(0, 3);  // some Windows programs add this mark and the carriage returns
    if (line.ends_with('\r')) line.pop_back();
    if (!isUtf8(line)) throw std::runtime_error("is to be saved as UTF-8");
    if (!line.starts_with('#')) reader.read(line);
  }
  const Rows rows = reader.finish();
  expectNumbers(rows);
  return rows;
} catch (const std::exception& error) {
  throw std::runtime_error(file.string() + ": " + error.what());
}

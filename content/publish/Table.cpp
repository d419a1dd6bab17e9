#include "content/publish/Table.h"

#include <fstream>
#include <regex>
#include <stdexcept>
#include <utility>

namespace {

std::string trimmed(const std::string& text) {
  const size_t begin = text.find_first_not_of(' ');
  return begin == std::string::npos ? "" : text.substr(begin, text.find_last_not_of(' ') - begin + 1);
}

std::vector<std::string> cells(const std::string& line) {
  std::vector<std::string> cells;
  for (size_t begin = 0, end = 0; end != std::string::npos; begin = end + 1) {
    end = line.find('|', begin);
    cells.push_back(trimmed(line.substr(begin, end - begin)));
  }
  return cells;
}

/// Puts the row's own values where the text names their keys.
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
  Row everyRow;
  Rows rows;

  /// The number, or numbers, stand under the first key.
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

 private:
  void addOne(Row row) {
    std::erase_if(row, [](const auto& field) { return field.second.empty(); });
    const Row own = row;
    for (const auto& [key, value] : everyRow)
      if (!own.contains(key)) row[key] = filled(value, own);
    rows.push_back(std::move(row));
  }
};

}  // namespace

Rows readTable(const std::filesystem::path& file) try {
  std::ifstream text(file);
  if (!text) throw std::runtime_error("is not there");
  Reader reader;
  std::vector<std::string> keys;
  Row fields;
  std::string firstField;
  for (std::string line; std::getline(text, line);) {
    if (line.starts_with('#')) continue;
    if (const size_t equals = line.find(" = "); equals < line.find('|')) {
      const std::string key = trimmed(line.substr(0, equals));
      if (fields.empty()) firstField = key;
      fields[key] = trimmed(line.substr(equals + 3));
    } else if (line == "---") {
      reader.everyRow = std::exchange(fields, {});
    } else if (line.empty()) {
      if (!fields.empty()) reader.add(std::exchange(fields, {}), firstField);
    } else if (keys.empty()) {
      keys = cells(line);
    } else {
      const std::vector<std::string> values = cells(line);
      if (values.size() != keys.size())
        throw std::runtime_error("a row has more or fewer values than there are keys: " + line);
      Row row;
      for (size_t i = 0; i < keys.size(); ++i) row[keys[i]] = values[i];
      reader.add(std::move(row), keys.front());
    }
  }
  if (!fields.empty()) reader.add(std::move(fields), firstField);
  return std::move(reader.rows);
} catch (const std::exception& error) {
  throw std::runtime_error(file.string() + ": " + error.what());
}

#include "engine/Json.h"

#include <json/reader.h>

#include <memory>

bool readJson(const std::string& text, Json::Value& value, std::string* problem) {
  const std::unique_ptr<Json::CharReader> reader(Json::CharReaderBuilder().newCharReader());
  try {
    return reader->parse(text.data(), text.data() + text.size(), &value, problem);
  } catch (const Json::Exception& error) {  // the text is nested too deeply
    if (problem) *problem = error.what();
    return false;
  }
}

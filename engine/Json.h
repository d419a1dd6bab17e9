#pragma once

#include <json/value.h>

#include <string>

/// False when the text isn't JSON; `problem` then says why.
bool readJson(const std::string& text, Json::Value& value, std::string* problem = nullptr);

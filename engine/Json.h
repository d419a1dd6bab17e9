#pragma once

#include <json/value.h>

#include <string>

/// Reads a JSON text into `value`. If the text isn't valid JSON, returns false, and `problem` says why.
bool readJson(const std::string& text, Json::Value& value, std::string* problem = nullptr);

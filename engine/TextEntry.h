#pragma once

#include <functional>
#include <string>

/// The line of text the player is asked to type. One at a time; a new question takes the place of the old.
namespace textEntry {

void open(std::function<void(const std::string&)> answered);
bool isOpen();
/// Hands over the text and closes the entry; false when nothing was asked.
bool answer(const std::string& text);

}  // namespace textEntry

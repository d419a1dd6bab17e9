#pragma once

#include <functional>
#include <string>

class Reply;

/// The server has said no: what didn't happen, what the player can do about it, and what comes after OK.
void showRefusal(const std::string& what, const std::string& advice = "잠시 후 다시 시도해 주세요.",
                 const std::function<void()>& then = nullptr);
/// The same for a reply, unless nobody knows what the server did.
void showRefusal(const Reply& reply, const std::string& what,
                 const std::string& advice = "잠시 후 다시 시도해 주세요.");

#pragma once

#include <functional>
#include <string>

class Reply;

/// Tells the player that the server has refused something. `problem` says what didn't happen, and `advice` what
/// the player can do about it. `onOk` is called after OK.
void showRefusal(const std::string& problem, const std::string& advice = "잠시 후 다시 시도해 주세요.",
                 const std::function<void()>& onOk = nullptr);
/// Like the function above, but does nothing if it isn't known whether the server has done what was requested, for
/// example because its reply was lost (Reply::isInDoubt()).
void showRefusal(const Reply& reply, const std::string& problem,
                 const std::string& advice = "잠시 후 다시 시도해 주세요.");

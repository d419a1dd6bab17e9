#pragma once

#include <functional>
#include <string>

class Reply;

/// Tells the player that the server has refused something. `problem` says what hasn't worked, and `advice` what the
/// player can do now. `onOk` is called when the player has closed the message.
void showRefusal(const std::string& problem, const std::string& advice = "잠시 후 다시 시도해 주세요.",
                 const std::function<void()>& onOk = nullptr);
/// Like the function above, but shows nothing if the reply was lost: then the server may have done what was requested
/// (Reply::isInDoubt()).
void showRefusal(const Reply& reply, const std::string& problem,
                 const std::string& advice = "잠시 후 다시 시도해 주세요.");

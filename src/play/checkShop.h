#pragma once

#include <functional>
#include <string>

#include "src/net/Reply.h"
#include "src/ui/messages/refusal.h"

/// What came for something that the player pays for or is given was no answer (Reply::isAnswer): the server may have
/// done it or not. He is told that this takes a moment. What he owns is asked for at once, and as soon as he is at
/// nothing but his shop, it is opened as the server has it now. `then` looks what came of it.
void checkShop(const std::function<void()>& then = nullptr);
/// Says what didn't happen if the server has refused it, and checks the shop if nobody knows.
template <class... Advice>
void refuseOrCheckShop(const Reply& reply, const std::string& what, const Advice&... advice) {
  reply.saysNo() ? showRefusal(what, advice...) : checkShop();
}

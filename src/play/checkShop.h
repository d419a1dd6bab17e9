#pragma once

#include <functional>

/// What came for something that the player has asked for was no answer (Reply::isAnswer): the server may have done it
/// or not. He is told that this takes a moment, and as soon as he is at nothing but his shop, it is opened as the
/// server has it now. `then` looks what came of it.
void checkShop(const std::function<void()>& then = nullptr);

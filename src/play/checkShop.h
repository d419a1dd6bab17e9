#pragma once

#include <functional>

/// Nobody knows whether the server has done what the player has paid for or was to be given. He is told that this
/// takes a moment. What he owns is asked for at once, and as soon as he is at nothing but his shop, it is opened as
/// the server has it now. Replies do so by themselves (net/ZupCallBack.h).
void checkShop();
/// The same where `look` asks for what may have changed, and no shop has to be opened for it. Its answer shows what
/// the server has done; while the server fails, the player hears that it takes a moment.
void lookInto(void (*look)());
/// For the play scene: a shop is being opened.
void shopIsOpening();
/// Looks what came of it once the shop that is about to be checked is open.
void whenShopIsChecked(const std::function<void()>& look);
/// The same for what there may be more of by then than `count` tells now: `found` hears how much more, if any.
void whenMoreIsFound(const std::function<int()>& count, const std::function<void(int more)>& found);

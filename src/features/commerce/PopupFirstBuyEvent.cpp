#include "src/features/commerce/PopupFirstBuyEvent.h"

#include "src/ui/Screen.h"

namespace {

const Screen present({.state = inFront::firstPurchase, .open = [](auto&) {
                        Screen::popUp(PopupFirstBuyEvent::create(), inFront::firstPurchase);
                      }});

}  // namespace

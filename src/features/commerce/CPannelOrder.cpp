#include "src/features/commerce/CPannelOrder.h"

#include "src/data/ZupGameData.h"
#include "src/features/commerce/ZupSendDataOrders.h"
#include "src/ui/Screen.h"

namespace {

const Screen order({.state = inFront::clothesOrder, .open = [](auto&) {
                      CPannelOrder::open();
                      ZupSendData::callOrderListR(0);
                      ZupSendData::callOrderListO();
                      ZupSendData::callOrderable(std::to_string(player().userId()), player().shownUserId);
                    }});

}  // namespace

#include "src/features/staff/UIEmployees.h"

#include "src/play/hud/QuestGuide.h"
#include "src/ui/Screen.h"

namespace {

const Screen staff({.state = inFront::staff,
                    .from = Screen::shop,
                    .coversShop = true,
                    .holdsMenu = true,
                    .afterSave = tActivityNextMenuType::employees,
                    .open = [](auto&) { onStartEmployee(); }});

}  // namespace

void onStartEmployee() {
  if (Screen::show<UIEmployees>()) QuestGuide::getInstance()->SetArrowPosition();
}

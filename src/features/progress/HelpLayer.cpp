#include "src/features/progress/HelpLayer.h"

#include "src/app/ZupUtility.h"
#include "src/features/progress/helpTopics.h"
#include "src/ui/cZupSprite.h"
#include "src/ui/uiutil.h"

void HelpLayer::loadSprite() {
  constexpr Point middle{width / 2, step / 2};
  setSize({width, step});
  key_ = addPicture("", "", middle, 0);
  addText(helpTopics[topic].name, 11, ink::caption, middle + Point{0, 2});
  mark(isChosen_);
}

bool HelpLayer::touchEndedWithLocation(Point point) {
  if (!isAt(point)) return false;
  onCallFn();
  return true;
}

void HelpLayer::mark(bool isChosen) {
  isChosen_ = isChosen;
  if (key_) key_->setTexture(ZupUtility::initTexture(isChosen ? "topic_on" : "topic", "Help/phone/"));
}

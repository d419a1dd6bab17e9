#include "src/features/progress/HelpLayer.h"

#include "src/app/ZupUtility.h"
#include "src/features/progress/helpTopics.h"

namespace {

constexpr char folder[] = "Help/phone/";

const char* picture(bool isChosen) { return isChosen ? "topic_on" : "topic"; }

}  // namespace

void HelpLayer::loadSprite() {
  constexpr Point middle{width / 2, step / 2};
  setSize({width, step});
  key_ = addPicture(picture(isChosen_), folder, middle, 0);
  addText(helpTopics[topic].name, 11, ink::caption, middle + Point{0, 2});
}

bool HelpLayer::touchEndedWithLocation(Point point) {
  if (!isAt(point)) return false;
  onCallFn();
  return true;
}

void HelpLayer::mark(bool isChosen) {
  isChosen_ = isChosen;
  if (key_) key_->setTexture(ZupUtility::initTexture(picture(isChosen), folder));
}

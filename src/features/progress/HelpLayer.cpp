#include "src/features/progress/HelpLayer.h"

#include "src/app/ZupUtility.h"
#include "src/features/progress/helpTopics.h"

namespace {

constexpr char folder[] = "Help/phone/";

const char* pictureName(bool isChosen) { return isChosen ? "topic_on" : "topic"; }

}  // namespace

void HelpLayer::loadSprite() {
  constexpr Point middle{width / 2, height / 2};
  setSize({width, height});
  background_ = addPicture(pictureName(isChosen_), folder, middle, 0);
  addText(helpTopics[topicIndex].name, 11, textColors::caption, middle + Point{0, 2});
}

bool HelpLayer::touchEndedWithLocation(Point point) {
  if (!containsWindowPoint(point)) return false;
  onCallFn();  // tells the help screen that this topic was tapped
  return true;
}

void HelpLayer::setChosen(bool isChosen) {
  isChosen_ = isChosen;
  if (background_) background_->setTexture(ZupUtility::initTexture(pictureName(isChosen), folder));
}

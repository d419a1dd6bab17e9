#include "src/play/cleaning/CleaningView.h"

#include "engine/Actions.h"
#include "src/app/Text.h"
#include "src/app/ZupUtility.h"
#include "src/data/PlayState.h"
#include "src/data/ZupSoundManager.h"
#include "src/play/cleaning/DirtyThing.h"
#include "src/ui/PlayStage.h"
#include "src/ui/cZupSprite.h"

namespace {

constexpr char folder[] = "UI_Resources/Image_UI_Clean/";

struct Sweep {
  const char* picture;
  int frameCount;
  int sound;
};
constexpr Sweep broom{"clean3", 5, 23}, mop{"clean2", 5, 22}, duster{"clean1", 3, 22};
/// The index is the kind of rubbish.
constexpr std::array<Sweep, DirtyThing::kindCount> sweeps{broom, broom, broom, mop, mop, duster};

Sprite* add(Node& counter, const std::string& picture, Point position) {
  Sprite* sprite = ZupUtility::makeZupSprite(picture, folder, position, {0, 0});
  if (sprite) counter.addChild(sprite);
  return sprite;
}

const char* digitPicture(int number) { return MakeStr("allclean%d", number); }

}  // namespace

CleaningView::~CleaningView() { hideCounter(); }

void CleaningView::sweep(const DirtyThing& thing) {
  constexpr float secondsPerFrame = 0.1f, scale = 0.7f;
  constexpr Point above{0, 18};
  const Sweep& row = sweeps[static_cast<size_t>(thing.kind())];
  playEffect(row.sound);
  const auto frames = frames::split(ZupUtility::initTexture(row.picture, folder), row.frameCount);
  sweepSprite_ = new cZupSprite(frames.front());
  sweepSprite_->setScale(scale);
  sweepSprite_->setPosition(thing.position() + above);
  sweepSprite_->run(actions::sequence({actions::animate(frames, secondsPerFrame), actions::removeNode()}));
  if (Node* map = PlayStage::mapLayer()) map->addChild(sweepSprite_, mapOrder::overFurniture);
}

bool CleaningView::isSweeping() const { return sweepSprite_ && sweepSprite_->parent(); }

void CleaningView::showCounter(int total) {
  hideCounter();
  PlayStage* stage = PlayStage::current();
  if (!stage) return;
  // In the player's own shop, the counter stands between the HUD's corners, above its buttons. In a friend's shop it
  // stands beside the friend's card, where there is room for two lines.
  struct Place {
    Point title, numbers;
    float scale;
  };
  constexpr Place home{{160, 264}, {98, 3}, 0.85f}, atFriends{{216, 287}, {21, -35}, 1};
  const Place& place = isVisitingFriend() ? atFriends : home;
  counter_ = new Node;
  counter_->setPosition(place.title);
  counter_->setScale(place.scale);
  add(*counter_, "allclean_s", {0, 0});
  remainingDigit_ = add(*counter_, digitPicture(total), place.numbers);
  add(*counter_, "allclean_slash", place.numbers + Point{22, 0});
  add(*counter_, digitPicture(total), place.numbers + Point{47, 0});
  stage->addChild(counter_, stageOrder::cleaning);
}

void CleaningView::setPiecesLeft(int left) {
  if (remainingDigit_) remainingDigit_->setTexture(ZupUtility::initTexture(digitPicture(left), folder));
}

void CleaningView::hideCounter() {
  if (counter_) counter_->removeFromParent();
  counter_ = nullptr;
  remainingDigit_ = nullptr;
}

void CleaningView::setCounterVisible(bool isVisible) {
  if (counter_) counter_->setVisible(isVisible);
}

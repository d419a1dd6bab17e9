#include "host/native/finger.h"

#include <algorithm>
#include <iterator>

#include "engine/Director.h"
#include "engine/Label.h"
#include "engine/Touches.h"
#include "src/app/FurnitureKind.h"
#include "src/play/GameScene.h"
#include "src/play/balloons/CCareBalloon.h"
#include "src/play/cleaning/CleaningController.h"
#include "src/play/cleaning/DirtyThing.h"
#include "src/play/effects/EffectAction.h"
#include "src/play/hud/CabinetSigns.h"
#include "src/play/hud/TrainingBubble.h"
#include "src/play/onMap.h"
#include "src/ui/PlayStage.h"
#include "src/ui/cUIButton.h"
#include "src/ui/mayTouch.h"
#include "src/world/furniture/CFurnitureMng.h"
#include "src/world/furniture/Furniture.h"
#include "src/world/people/GCharacterManager.h"

namespace {

using finger::Target;

bool hasExperience(const GCharacter& person) { return person.work() == people::AI_COLLECT_WAIT; }
bool needsWork(const GCharacter& person) { return person.needsWork() && !person.Is_Clerk_Collecting(); }
bool runsTheShop(const GCharacter& person) { return person.isShopClerk(); }
bool isAtWork(const GCharacter& person) { return person.Is_Clerk_Working() && person.hasWork(); }

template <bool (*isMeant)(const GCharacter&)>
std::optional<Target> person() {
  constexpr Point body{25, 35};
  for (const auto& person : GCharacterManager::sharedManager()->getM_charInstance())
    if (isMeant(*person)) return Target{person->m_currTile, person->m_zupCharacter->position() + body};
  return {};
}

std::optional<Target> rubbish() {
  GameScene* play = ZupUtility::getGameScene();
  if (!play || !play->cleaning() || play->cleaning()->rubbish().empty()) return {};
  const DirtyThing& thing = *play->cleaning()->rubbish().front();
  return Target{thing.tile(), thing.position()};
}

bool wantsAdvice(const GCharacter& person) { return person.work() == people::AI_ADVICE_WAIT; }

std::optional<Target> shelf() {
  const auto& pieces = CFurnitureMng::sharedMng()->getM_furnitureObjectIDList();
  const auto free = std::ranges::find_if(pieces, [](const auto& piece) {
    return piece->getKind() == furniture::cabinet && piece->state != Furniture::ordered;
  });
  if (free == pieces.end()) return {};
  // Somebody may stand before it: what hangs over it, if anything does, is for the finger first.
  if (const Node* sign = cabinetSign(**free))
    return Target{(*free)->tile(), PlayStage::mapLayer()->fromWindow(sign->middleInWindow())};
  return Target{(*free)->tile(), (*free)->place() + Point{0, 12}};
}

constexpr IntPoint middleOfShop{9, 32};

std::optional<Target> key() {
  for (const auto& reward : onMap<EffectAction>())
    if (reward->waitsForTap())
      return Target{middleOfShop, PlayStage::mapLayer()->fromWindow(reward->middleInWindow())};
  return {};
}

/// What a friend's customers ask for hangs over them.
std::optional<Target> wish() {
  const auto balloons = onMap<CCareBalloon>();
  if (balloons.empty() || balloons.front()->children().empty()) return {};
  const Point middle = balloons.front()->children().front()->middleInWindow();
  return Target{middleOfShop, PlayStage::mapLayer()->fromWindow(middle)};
}

constexpr std::pair<const char*, finger::Find> finders[] = {{"clerk", person<hasExperience>},
                                                            {"idler", person<needsWork>},
                                                            {"worker", person<isAtWork>},
                                                            {"rubbish", rubbish},
                                                            {"guest", person<wantsAdvice>},
                                                            {"shelf", shelf},
                                                            {"wish", wish},
                                                            {"key", key},
                                                            {"master", person<runsTheShop>}};

}  // namespace

finger::Buttons finger::buttonsOf(const Node& node) {
  Buttons buttons;
  if (const auto* button = dynamic_cast<const cUIButton*>(&node)) buttons.push_back(button);
  for (const auto& child : node.children())
    if (child->isVisible()) std::ranges::copy(buttonsOf(*child), std::back_inserter(buttons));
  return buttons;
}

const Node* finger::message() {
  constexpr int lowestMessage = 99;
  const PlayStage* play = PlayStage::current();
  if (!play) return nullptr;
  for (auto child = play->children().rbegin(); child != play->children().rend(); ++child)
    if ((*child)->z() >= lowestMessage && (*child)->tag() != TrainingBubble::sceneTag && !buttonsOf(**child).empty())
      return child->get();
  return nullptr;
}

finger::Buttons finger::buttonsOfMessage() {
  const Node* shown = message();
  return shown ? buttonsOf(*shown) : Buttons();
}

bool finger::mentions(const Node& node, const std::string& words) {
  const auto* label = dynamic_cast<const Label*>(&node);
  if (label && label->text().find(words) != std::string::npos) return true;
  return std::ranges::any_of(node.children(), [&](const auto& child) { return mentions(*child, words); });
}

void finger::tap(Point point) {
  touches::began({{0, point}});
  touches::ended({{0, point}});
}

void finger::swipe(Point from, Point to) {
  constexpr int steps = 8;  // a list doesn't follow a finger that jumps
  touches::began({{0, from}});
  for (int step = 1; step <= steps; ++step)
    touches::moved({{0, from + (to - from) * (static_cast<float>(step) / steps)}});
  touches::moved({{0, to}});  // at rest, so that the list stays there
  touches::ended({{0, to}});
}

void finger::press(const Node& button) { tap(button.middleInWindow()); }

finger::Nodes finger::saying(const Node& node, const std::string& words) {
  Nodes found;
  if (!node.isVisible()) return found;
  const auto* label = dynamic_cast<const Label*>(&node);
  if (label && label->text() == words && isInReach(node)) found.push_back(label);
  for (const auto& child : node.children()) std::ranges::copy(saying(*child, words), std::back_inserter(found));
  return found;
}

bool finger::isInReach(const Node& node) {
  const Point middle = node.middleInWindow();
  const Size window = director::windowSize();
  return Rect{0, 0, window.width, window.height}.contains(middle) && mayTouch(node, middle);
}

void finger::tap(const Target& target) { tap(PlayStage::mapLayer()->toWindow().apply(target.onMap)); }

finger::Find finger::finderOf(const std::string& what) {
  const auto* finder = std::ranges::find(finders, what, [](const auto& one) { return std::string(one.first); });
  return finder == std::end(finders) ? nullptr : finder->second;
}

#include "src/features/staff/newCharacter/UICreateCharacter.h"

#include "engine/Actions.h"
#include "src/data/ZupSoundManager.h"
#include "src/features/staff/dressing/UIClerkDressShop.h"
#include "src/features/staff/newCharacter/PopupCreateNickname.h"
#include "src/play/GameScene.h"
#include "src/play/callIfOpen.h"
#include "src/play/hud/LoadingScreen.h"
#include "src/play/people/ShopPeople.h"
#include "src/ui/Screen.h"
#include "src/world/dolls/CzupCharacter.h"
#include "src/world/people/People.h"

namespace {

void open() {
  // When the loading screen closes, some messages usually appear. Players who have no shop yet don't need them.
  callIfOpen(&LoadingScreen::hideWithoutMessages);
  Screen::show<UICreateCharacter>();
}

const Screen newCharacterScreen({.state = inFront::newCharacter, .coversShop = true, .open = [](auto&) { open(); }});

}  // namespace

UICreateCharacter::UICreateCharacter() {
  playEffect(ZupSoundManager::openedOrClosed);
  load("UI_Resources/create-character.xml");
  addHeading("캐 릭 터  선 택");
}

void UICreateCharacter::createControl(const SpriteResource& element) {
  const bool isWoman = element.id == "woman";
  cUIButtonAction* button =
      addButton(element.id, {this, isWoman ? &UICreateCharacter::chooseWoman : &UICreateCharacter::chooseMan});
  if (button) addDoll(isWoman ? people::woman : people::man, *button);
}

void UICreateCharacter::addDoll(int sex, Node& button) {
  constexpr int twirlAnimation = 670, waveAnimation = 675;
  auto* doll = new CzupCharacter;
  doll->prepareForRendering(sex);
  doll->dressLike(CzupCharacter::itemsFromRecord(ShopPeople::firstClothes(sex)));
  doll->readyToRender(sex, sex == people::woman ? twirlAnimation : waveAnimation);
  doll->setScale(2.7f);
  doll->setPosition({15, 39});
  button.addChild(doll);
}

void UICreateCharacter::chooseWoman() { choose(people::woman); }
void UICreateCharacter::chooseMan() { choose(people::man); }

void UICreateCharacter::choose(int sex) {
  GameScene* gameScene = ZupUtility::getGameScene();
  if (!gameScene) return;
  gameScene->shopPeople()->createAvatar(sex);
  const Ptr<Node> keepAlive = this;  // because the screen leaves the scene before it is added again
  removeFromParent();
  Screen::open(inFront::clerkDress);
  // While the dressing shop slides in, this screen stays behind it. Otherwise the street would be visible for a
  // moment.
  constexpr float slideSeconds = 0.7f;
  gameScene->addChild(this, stageOrder::screens - 1);
  run(actions::sequence({actions::delay(slideSeconds), actions::removeNode()}));
  const auto askForName = [](bool isNewPlayer) {
    Screen::showPopup(new PopupCreateNickname(isNewPlayer), inFront::question);
  };
  callIfOpen(&UIClerkDressShop::setRenameCallback, [=] { askForName(/*isNewPlayer=*/false); });
  askForName(/*isNewPlayer=*/true);
}

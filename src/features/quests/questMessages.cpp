#include "src/features/quests/questMessages.h"

#include <array>

#include "engine/Label.h"
#include "src/app/groupDigits.h"
#include "src/data/quests/QuestBook.h"
#include "src/data/tables/Furnitures.h"
#include "src/data/tables/Talk.h"
#include "src/play/hud/QuestGuide.h"
#include "src/ui/faces/GuideFace.h"
#include "src/ui/icons.h"
#include "src/ui/messages/PopupXmlOneButton.h"

namespace {

using Popup = PopupXmlOneButton;

constexpr char tutorialScript[] = "UI_Resources/tutorial.xml";
constexpr Color darkBrown{64, 45, 12};
constexpr Color rewardYellow{247, 189, 55};
constexpr int guideZ = 100;
constexpr char guideName[] = "토미";

enum Kind { guideTalk = 2, tutorialPage = 3, questReward = 4 };

QuestBook& questBook() { return *QuestBook::getInstance(); }

MessageText tutorialTitle() {
  return {{.position = {0, 62}, .color = {}, .origin = TextPlace::middle}, "T U T O R I A L", 14};
}

void addGuideFace(Popup& popup) { popup.addChild(new GuideFace({135, 235}, {130, 215}), guideZ); }

void fillGuideTalk(Popup& popup, int slot) {
  addGuideFace(popup);
  const QuestData* quest = questBook().get_cur_quest(slot);
  // `numberInFile` is the number of the quest. getItemByStoryNo() calls it the story number.
  const TutorialData* speech =
      quest ? TutorialDataManager::getInstance()->getItemByStoryNo(quest->numberInFile) : nullptr;
  if (!speech) return popup.typeText("");
  const bool isDone = questBook().IsQuestOK(slot);
  popup.typeText(isDone ? speech->praise : speech->explanation);
  ZupSoundManager::sharedData()->PlaySoundEffecIdx(isDone ? speech->praiseSound : speech->explanationSound,
                                                   /*isStoppable=*/true);
}

void endGuideTalk(int slot) {
  questBook().setState(slot, questBook().IsQuestOK(slot) ? QuestBook::mustShowReward : QuestBook::mustOpenWindow);
  questBook().Change_Quest_Now();  // handles the new state without waiting
  ZupSoundManager::sharedData()->StopSoundEffecIdx();
}

void fillTutorialPage(Popup& popup, int slot) {
  addGuideFace(popup);
  const QuestData* quest = questBook().get_cur_quest(slot);
  if (!quest) return;
  popup.setLabelMainText(tutorialTitle().text, quest->goals[0].title);
  popup.addLines(quest->goals[0].instructions, /*lineDistance=*/35, {394, 300}, textColors::brown, 10);
  popup.addChild(icons::quest(quest->image, {368, 112}, 0.5f), Popup::zAboveScript);
}

/// Called when the player has closed the page. The state `mustContinue` tells the quest book that the page is closed,
/// so that the quest can begin.
void acceptQuest(int slot) {
  questBook().setState(slot, QuestBook::mustContinue);
  questBook().Change_Quest_Read(slot);
  ZupSoundManager::sharedData()->StopSoundEffecIdx();
}

/// Shows the icon and the name of a reward side by side, centred together.
void addRewardLine(Popup& popup, Node* icon, const std::string& name, float iconWidth) {
  constexpr Point middle{211, 97};
  Label* text = popup.addText(name, 16, rewardYellow, middle, {0, 0.5f});
  if (!icon) iconWidth = 0;
  const float left = middle.x - (iconWidth + text->size().width) / 2;
  text->setPosition({left + iconWidth, middle.y});
  if (icon) icon->setPosition({left + iconWidth / 2, middle.y + 1});
}

void showFurnitureReward(Popup& popup, int furnitureNumber) {
  const FurnitureData* piece = FurnituresManager::getInstance()->getItemByID(furnitureNumber);
  if (!piece) return;
  auto* icon = icons::furniture(*piece, {}, 1.5f);
  popup.addChild(icon, Popup::zAboveScript);
  addRewardLine(popup, icon, piece->Name, 80);
}

/// Shows a reward. `type` is a QuestData::Reward, and `value` the amount or the number of the furniture.
void showRewardValue(Popup& popup, int type, int value) {
  struct Line {
    const char* icon;
    const char* folder;
    const char* text;
  };
  if (type == QuestData::furniture) return showFurnitureReward(popup, value);
  // In the order of QuestData::Reward. Cash has no icon, and the line for furniture isn't used.
  constexpr std::array<Line, 5> lines{{{"popup_reward-gold-hd", "UI_Resources/Image_UI_Episode/", "골드 + "},
                                       {"main-level-hd", "UI_Resources/Image_UI_main/", "경험치 + "},
                                       {nullptr, nullptr, "캐시 + "},
                                       {},
                                       {"heart_m-hd", "UI_Resources/", "하트 + "}}};
  if (type < QuestData::gold || type > QuestData::hearts) return;
  const Line& line = lines[type];
  Node* icon = line.icon ? popup.addPicture(line.icon, line.folder, {}) : nullptr;
  addRewardLine(popup, icon, line.text + groupDigits(value), 40);
}

void fillReward(Popup& popup, int slot) {
  playEffect(ZupSoundManager::reward);
  QuestGuide::getInstance()->HideArrowPositon();
  popup.showRays();
  popup.addChild(new GuideFace({75, 219}, {70, 199}), guideZ);
  const QuestData* quest = questBook().get_cur_quest(slot);
  if (!quest) return;
  popup.addLines(quest->rewardText, /*lineDistance=*/30, {264, 370}, darkBrown, 11);
  showRewardValue(popup, quest->rewardType, quest->rewardValue);
}

}  // namespace

void questMessages::showGuideTalk(int slot) {
  Popup::open({.kind = guideTalk,
               .script = tutorialScript,
               .title = tutorialTitle(),
               .addContent = [slot](Popup& popup) { fillGuideTalk(popup, slot); },
               .onOk = [slot] { endGuideTalk(slot); }});
}

void questMessages::showTutorialPage(int slot) {
  Popup::open({.kind = tutorialPage,
               .script = tutorialScript,
               .title = tutorialTitle(),
               .message = {{.position = {-43, 15}, .origin = TextPlace::middle, .anchor = {0, 0.5f}}, "", 11},
               .addContent = [slot](Popup& popup) { fillTutorialPage(popup, slot); },
               .onOk = [slot] { acceptQuest(slot); }});
}

void questMessages::showReward(int slot) {
  Popup::open({.kind = questReward,
               .script = "UI_Resources/popup_reward.xml",
               .title = {{.position = {237, 212}, .color = darkBrown, .anchor = {1, 0.5f}}, guideName, 12},
               .addContent = [slot](Popup& popup) { fillReward(popup, slot); },
               .onOk = [slot] { questBook().Change_Quest_Complete(slot); },
               .sound = ZupSoundManager::itemReceived});
}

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

/// The numbers of the messages.
enum Kind { guideTalk = 2, tutorialPage = 3, questReward = 4 };

QuestBook& quests() { return *QuestBook::getInstance(); }

MessageText tutorialTitle() {
  return {{.position = {0, 62}, .color = {}, .origin = TextPlace::middle}, "T U T O R I A L", 14};
}

void showGuide(Popup& popup) { popup.addChild(new GuideFace({135, 235}, {130, 215}), guideZ); }

void fillTalk(Popup& popup, int slot) {
  showGuide(popup);
  const QuestData* quest = quests().get_cur_quest(slot);
  const TutorialData* step = quest ? TutorialDataManager::getInstance()->getItemByStoryNo(quest->story_no) : nullptr;
  if (!step) return popup.typeText("");
  const bool isDone = quests().IsQuestOK(slot);
  popup.typeText(isDone ? step->ment1 : step->ment0);
  ZupSoundManager::sharedData()->PlaySoundEffecIdx(isDone ? step->sound1 : step->sound0, /*isStoppable=*/true);
}

void endTalk(int slot) {
  quests().setState(slot, quests().IsQuestOK(slot) ? QuestBook::mustShowReward : QuestBook::mustOpenWindow);
  quests().Change_Quest_Now();
  ZupSoundManager::sharedData()->StopSoundEffecIdx();
}

void fillPage(Popup& popup, int slot) {
  showGuide(popup);
  const QuestData* quest = quests().get_cur_quest(slot);
  if (!quest) return;
  popup.setLabelMainText(tutorialTitle().text, quest->goals[0].title);
  popup.addLines(quest->goals[0].subject, 35, {394, 300}, ink::brown, 10);
  popup.addChild(icons::story(quest->image, {368, 112}, 0.5f), Popup::zAboveScript);
}

void acceptQuest(int slot) {
  quests().setState(slot, QuestBook::mustContinue);
  quests().Change_Quest_Read(slot);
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

void showFurnitureReward(Popup& popup, int furniture) {
  const FurnitureData* piece = FurnituresManager::getInstance()->getItemByID(furniture);
  if (!piece) return;
  auto* icon = icons::furniture(*piece, {}, 1.5f);
  popup.addChild(icon, Popup::zAboveScript);
  addRewardLine(popup, icon, piece->Name, 80);
}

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
  playEffect(ZupSoundManager::prize);
  QuestGuide::getInstance()->HideArrowPositon();
  popup.showRays();
  popup.addChild(new GuideFace({75, 219}, {70, 199}), guideZ);
  const QuestData* quest = quests().get_cur_quest(slot);
  if (!quest) return;
  popup.addLines(quest->rewardMent, 30, {264, 370}, darkBrown, 11);
  showRewardValue(popup, quest->rewardType, quest->rewardValue);
}

}  // namespace

void questMessages::showGuideTalk(int slot) {
  Popup::open({.kind = guideTalk,
               .script = tutorialScript,
               .title = tutorialTitle(),
               .addContent = [slot](Popup& popup) { fillTalk(popup, slot); },
               .onOk = [slot] { endTalk(slot); }});
}

void questMessages::showTutorialPage(int slot) {
  Popup::open({.kind = tutorialPage,
               .script = tutorialScript,
               .title = tutorialTitle(),
               .message = {{.position = {-43, 15}, .origin = TextPlace::middle, .anchor = {0, 0.5f}}, "", 11},
               .addContent = [slot](Popup& popup) { fillPage(popup, slot); },
               .onOk = [slot] { acceptQuest(slot); }});
}

void questMessages::showReward(int slot) {
  Popup::open({.kind = questReward,
               .script = "UI_Resources/popup_reward.xml",
               .title = {{.position = {237, 212}, .color = darkBrown, .anchor = {1, 0.5f}}, "토미", 12},
               .addContent = [slot](Popup& popup) { fillReward(popup, slot); },
               .onOk = [slot] { quests().Change_Quest_Complete(slot); },
               .sound = ZupSoundManager::bought});
}

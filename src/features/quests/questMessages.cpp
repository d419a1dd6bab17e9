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

constexpr char tutorial[] = "UI_Resources/tutorial.xml";
constexpr Color darkBrown{64, 45, 12};
constexpr Color rewardYellow{247, 189, 55};

QuestBook& quests() { return *QuestBook::getInstance(); }

MessageText tutorialTitle() {
  return {{.at = {0, 62}, .color = {}, .origin = TextPlace::middle}, "T U T O R I A L", 14};
}

void showGuide(Popup& popup) { popup.addChild(new GuideFace({135, 235}, {130, 215}), 100); }

void fillTalk(Popup& popup, int slot) {
  showGuide(popup);
  const QuestData* quest = quests().get_cur_quest(slot);
  const TutorialData* step = quest ? TutorialDataManager::getInstance()->getItemByStoryNo(quest->story_no) : nullptr;
  if (!step) return popup.typeText("");
  const bool isDone = quests().IsQuestOK(slot);
  popup.typeText(isDone ? step->ment1 : step->ment0);
  ZupSoundManager::sharedData()->PlaySoundEffecIdx(isDone ? step->sound1 : step->sound0, true);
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
void addPrize(Popup& popup, Node* icon, const std::string& name, float iconWidth) {
  constexpr Point middle{211, 97};
  Label* text = popup.addText(name, 16, rewardYellow, middle, {0, 0.5f});
  if (!icon) iconWidth = 0;
  const float left = middle.x - (iconWidth + text->size().width) / 2;
  text->setPosition({left + iconWidth, middle.y});
  if (icon) icon->setPosition({left + iconWidth / 2, middle.y + 1});
}

void showFurniture(Popup& popup, int furniture) {
  const FurnitureData* piece = FurnituresManager::getInstance()->getItemByID(furniture);
  if (!piece) return;
  auto* icon = icons::furniture(*piece, {}, 1.5f);
  popup.addChild(icon, Popup::zAboveScript);
  addPrize(popup, icon, piece->Name, 80);
}

void showPrize(Popup& popup, int type, int value) {
  struct Line {
    const char* icon;
    const char* folder;
    const char* text;
  };
  if (type == QuestData::furniture) return showFurniture(popup, value);
  constexpr std::array<Line, 5> lines{{{"popup_reward-gold-hd", "UI_Resources/Image_UI_Episode/", "골드 + "},
                                       {"main-level-hd", "UI_Resources/Image_UI_main/", "경험치 + "},
                                       {nullptr, nullptr, "캐시 + "},
                                       {},
                                       {"heart_m-hd", "UI_Resources/", "하트 + "}}};
  if (type < QuestData::gold || type > QuestData::hearts) return;
  const Line& line = lines[type];
  Node* icon = line.icon ? popup.addPicture(line.icon, line.folder, {}) : nullptr;
  addPrize(popup, icon, line.text + groupDigits(value), 40);
}

void fillReward(Popup& popup, int slot) {
  constexpr int fanfare = 184;
  playEffect(fanfare);
  QuestGuide::getInstance()->HideArrowPositon();
  popup.showRays();
  popup.addChild(new GuideFace({75, 219}, {70, 199}), 100);
  const QuestData* quest = quests().get_cur_quest(slot);
  if (!quest) return;
  popup.addLines(quest->rewardMent, 30, {264, 370}, darkBrown, 11);
  showPrize(popup, quest->rewardType, quest->rewardValue);
}

}  // namespace

void questMessages::showTalk(int slot) {
  Popup::open({.kind = 2,
               .script = tutorial,
               .title = tutorialTitle(),
               .addContent = [slot](Popup& popup) { fillTalk(popup, slot); },
               .onOk = [slot] { endTalk(slot); }});
}

void questMessages::showPage(int slot) {
  Popup::open({.kind = 3,
               .script = tutorial,
               .title = tutorialTitle(),
               .message = {{.at = {-43, 15}, .origin = TextPlace::middle, .anchor = {0, 0.5f}}, "", 11},
               .addContent = [slot](Popup& popup) { fillPage(popup, slot); },
               .onOk = [slot] { acceptQuest(slot); }});
}

void questMessages::showReward(int slot) {
  constexpr int applause = 4;
  Popup::open({.kind = 4,
               .script = "UI_Resources/popup_reward.xml",
               .title = {{.at = {237, 212}, .color = darkBrown, .anchor = {1, 0.5f}}, "토미", 12},
               .addContent = [slot](Popup& popup) { fillReward(popup, slot); },
               .onOk = [slot] { quests().Change_Quest_Complete(slot); },
               .sound = applause});
}

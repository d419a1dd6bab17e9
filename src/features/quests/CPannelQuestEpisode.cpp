#include "src/features/quests/CPannelQuestEpisode.h"

#include "engine/Actions.h"
#include "src/data/ZupSoundManager.h"
#include "src/data/quests/QuestBook.h"
#include "src/data/quests/QuestScreens.h"
#include "src/data/tables/Furnitures.h"
#include "src/features/quests/questWindowParts.h"
#include "src/ui/MoneyDisplay.h"
#include "src/ui/icons.h"
#include "src/ui/uiutil.h"

namespace {

constexpr Color white{255, 255, 255}, grey{128, 128, 128};
constexpr char pictureFolder[] = "UI_Resources/Image_UI_Quest_Ep/";
constexpr int questsPerEpisode = 3;

QuestBook& questBook() { return *QuestBook::getInstance(); }

Action* createPulse() {
  using namespace actions;
  constexpr float seconds = 0.6f;
  return repeatForever(sequence({scaleTo(seconds, 1.04f), scaleTo(seconds, 1)}));
}

}  // namespace

CPannelQuestEpisode* CPannelQuestEpisode::create(int slot) {
  return questBook().get_cur_quest(slot) ? new CPannelQuestEpisode(slot) : nullptr;
}

CPannelQuestEpisode::CPannelQuestEpisode(int slot)
    : slot_(slot),
      episode_(*questBook().episode(slot)),
      currentQuestIndex_((questBook().get_cur_quest(slot)->number - 1) % questsPerEpisode) {
  playEffect(ZupSoundManager::openedOrClosed);
  load("UI_Resources/quest_Ep.xml");
  addChild(new MoneyDisplay({Money::gold, Money::cash}));
  uiutil::fitText(addText(episode_.storyTitle, 17, white, {10, 303}, {0, 0.5f}), 270);
  uiutil::fitText(addText(episode_.title, 15, white, {182, 264}, {0, 0.5f}), 250);
  questWindowParts::addWrappedText(*this, episode_.description, 13, textColors::brown, 276, {320, 215});
  for (int i = 0; i < questsPerEpisode; ++i) fillQuestCard(i);
}

void CPannelQuestEpisode::createControl(const SpriteResource& element) {
  constexpr float characterHeight = 5;  // points between the lower edge of the screen and the character
  const std::string& id = element.id;
  if (id == "btn_close") addButton(id, {this, &CPannelQuestEpisode::onBtnX});
  else if (id == "_sp_char")
    questWindowParts::addCharacter(*this, episode_.characterNumber, questWindowParts::left, characterHeight);
  else if (id.starts_with("ep_sub") && id.ends_with("_imgbg")) {
    const int index = id[6] - '1';  // the ids are ep_sub1_imgbg, ep_sub2_imgbg and ep_sub3_imgbg
    questCards_.at(static_cast<size_t>(index)) = addButton(id, {this, &CPannelQuestEpisode::story_Image_Touch});
  } else createSprite(id);
}

/// Fills in the card of a quest. Finished quests are pale and stamped, the current one pulses, and later ones show a
/// question mark.
void CPannelQuestEpisode::fillQuestCard(int index) {
  cUIButton* card = questCards_[index];
  if (!card) return;
  constexpr Point pictureMiddle{50, 127};
  const EpisodeData::Quest& quest = episode_.quests[index];
  if (index <= currentQuestIndex_) {
    card->addChild(icons::quest(quest.thumbnail, pictureMiddle, 0.72f, index < currentQuestIndex_ ? grey : white));
    if (index < currentQuestIndex_) {
      uiutil::addPicture(*card, "paleness", pictureFolder, pictureMiddle)->setBlend(Blend::add);
      uiutil::addPicture(*card, "stamp", pictureFolder, pictureMiddle);
    } else card->run(createPulse());
  } else uiutil::addPicture(*card, "question", pictureFolder, pictureMiddle);
  uiutil::fitText(uiutil::addText(*card, quest.title, 11, textColors::brown, {50, 71}), 86);

  const FurnitureData* rewardFurniture = quest.rewardType == QuestData::furniture
                                             ? FurnituresManager::getInstance()->getItemByID(quest.rewardValue)
                                             : nullptr;
  if (rewardFurniture) card->addChild(icons::furniture(*rewardFurniture, {50, 42}, 0.5f), 1);
  else uiutil::addPicture(*card, "present", pictureFolder, {50, 42});
  uiutil::fitText(uiutil::addText(*card, questWindowParts::rewardText(quest.rewardType, quest.rewardValue), 10,
                                  {160, 82, 20}, {50, 18}, {0.5f, 0.5f}, 2),
                  78);
}

void CPannelQuestEpisode::BackToGamePlay() {
  playEffect(ZupSoundManager::openedOrClosed);
  returnToShop();
}

void CPannelQuestEpisode::onBtnX() {
  BackToGamePlay();
  playEffect(ZupSoundManager::click);
}

/// Called when the player has tapped a card. Opens the current quest, unless the card belongs to a later one.
void CPannelQuestEpisode::story_Image_Touch(ZupSpriteTouch* button) {
  for (int index = 0; index <= currentQuestIndex_; ++index) {
    if (questCards_[index].get() != button) continue;
    BackToGamePlay();
    QuestScreens::current().OpenQuestMenu(slot_);
    return;
  }
}

#include "src/features/quests/CPannelQuestEpisode.h"

#include "engine/Actions.h"
#include "src/data/ZupSoundManager.h"
#include "src/data/quests/QuestBook.h"
#include "src/data/quests/QuestScreens.h"
#include "src/data/tables/Furnitures.h"
#include "src/features/quests/questWindowParts.h"
#include "src/ui/Purse.h"
#include "src/ui/icons.h"
#include "src/ui/uiutil.h"

namespace {

constexpr Color white{255, 255, 255}, grey{128, 128, 128};
constexpr char folder[] = "UI_Resources/Image_UI_Quest_Ep/";
constexpr int perEpisode = 3;

QuestBook& quests() { return *QuestBook::getInstance(); }

Action* createPulse() {
  using namespace actions;
  constexpr float seconds = 0.6f;
  return forever(sequence({scaleTo(seconds, 1.04f), scaleTo(seconds, 1)}));
}

}  // namespace

CPannelQuestEpisode* CPannelQuestEpisode::create(int slot) {
  return quests().get_cur_quest(slot) ? new CPannelQuestEpisode(slot) : nullptr;
}

CPannelQuestEpisode::CPannelQuestEpisode(int slot)
    : slot_(slot),
      episode_(*quests().episode(slot)),
      current_((quests().get_cur_quest(slot)->number - 1) % perEpisode) {
  playEffect(ZupSoundManager::popup);
  load("UI_Resources/quest_Ep.xml");
  addChild(new Purse({Money::gold, Money::cash}));
  uiutil::fitText(addText(episode_.storyTitle, 17, white, {10, 303}, {0, 0.5f}), 270);
  uiutil::fitText(addText(episode_.title, 15, white, {182, 264}, {0, 0.5f}), 250);
  questWindowParts::addLines(*this, episode_.subject, 13, ink::brown, 276, {320, 215});
  for (int i = 0; i < perEpisode; ++i) addQuest(i);
}

void CPannelQuestEpisode::createControl(const SpriteResource& element) {
  const std::string& id = element.id;
  if (id == "btn_close") addButton(id, {this, &CPannelQuestEpisode::onBtnX});
  else if (id == "_sp_char") questWindowParts::addCharacter(*this, episode_.character, questWindowParts::left, 5);
  else if (id.starts_with("ep_sub") && id.ends_with("_imgbg")) {
    const int number = id[6] - '1';
    quests_.at(static_cast<size_t>(number)) = addButton(id, {this, &CPannelQuestEpisode::story_Image_Touch});
  } else createSprite(id);
}

void CPannelQuestEpisode::addQuest(int number) {
  cUIButton* card = quests_[number];
  if (!card) return;
  constexpr Point picture{50, 127};
  const EpisodeData::Quest& quest = episode_.quests[number];
  if (number <= current_) {
    card->addChild(icons::story(quest.thumbnail, picture, 0.72f, number < current_ ? grey : white));
    if (number < current_) {
      uiutil::addPicture(*card, "paleness", folder, picture)->setBlend(Blend::add);
      uiutil::addPicture(*card, "stamp", folder, picture);
    } else card->run(createPulse());
  } else uiutil::addPicture(*card, "question", folder, picture);
  uiutil::fitText(uiutil::addText(*card, quest.title, 11, ink::brown, {50, 71}), 86);

  const FurnitureData* piece = quest.rewardType == QuestData::furniture
                                   ? FurnituresManager::getInstance()->getItemByID(quest.rewardValue)
                                   : nullptr;
  if (piece) card->addChild(icons::furniture(*piece, {50, 42}, 0.5f), 1);
  else uiutil::addPicture(*card, "present", folder, {50, 42});
  uiutil::fitText(uiutil::addText(*card, questWindowParts::rewardText(quest.rewardType, quest.rewardValue), 10,
                                  {160, 82, 20}, {50, 18}, {0.5f, 0.5f}, 2),
                  78);
}

void CPannelQuestEpisode::BackToGamePlay() {
  playEffect(ZupSoundManager::popup);
  returnToShop();
}

void CPannelQuestEpisode::onBtnX() {
  BackToGamePlay();
  playEffect(ZupSoundManager::click);
}

void CPannelQuestEpisode::story_Image_Touch(ZupSpriteTouch* button) {
  for (int number = 0; number <= current_; ++number) {
    if (quests_[number].get() != button) continue;
    BackToGamePlay();
    QuestScreens::current().OpenQuestMenu(slot_);
    return;
  }
}

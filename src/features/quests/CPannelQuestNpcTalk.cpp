#include "src/features/quests/CPannelQuestNpcTalk.h"

#include <cstdlib>
#include <utility>

#include "engine/Actions.h"
#include "src/data/PlayState.h"
#include "src/data/ZupSoundManager.h"
#include "src/data/quests/QuestBook.h"
#include "src/features/quests/furnitureAdvice.h"
#include "src/features/quests/storyPictures.h"
#include "src/ui/PlayStage.h"
#include "src/ui/Screen.h"
#include "src/ui/Typewriter.h"
#include "src/ui/messages/help.h"
#include "src/ui/messages/popups.h"

namespace {

const Screen advice({.state = help::furnitureAdvice,
                     .open = [](const Screen::Arguments& to) { CPannelQuestNpcTalk::openAdvice(to[0], to[1]); }});

void blink(Node* arrow) {
  constexpr float beat = 0.48f;
  if (arrow) arrow->run(actions::forever(actions::sequence({actions::fadeOut(beat), actions::fadeIn(beat)})));
}

}  // namespace

CPannelQuestNpcTalk::CPannelQuestNpcTalk(std::vector<Line> lines, bool beginsOnRight, std::function<void()> then)
    : lines_(std::move(lines)), then_(std::move(then)), isOnRight_(beginsOnRight) {
  playEffect(ZupSoundManager::popup);
  speak();
}

void CPannelQuestNpcTalk::open(CPannelQuestNpcTalk* talk, int state) {
  talk->setPositionCenter();
  popups::open(talk, state, stageOrder::popups, state);
}

void CPannelQuestNpcTalk::tell(int slot, const std::function<void()>& then) {
  const QuestMentData* ment = QuestBook::getInstance()->ment(slot);
  if (!ment) return;
  std::vector<Line> lines;
  for (const auto& [npc, name, text] : ment->talk) lines.push_back({std::atoi(npc.c_str()), name, text});
  open(new CPannelQuestNpcTalk(lines, false, then), inFront::quest);
}

void CPannelQuestNpcTalk::openAdvice(int tab, int index) {
  constexpr int guide = 7;
  const std::string advice = furnitureAdvice::about(tab, index);
  if (!advice.empty()) open(new CPannelQuestNpcTalk({{guide, "", advice}}, true, {}), inFront::question);
}

void CPannelQuestNpcTalk::speak() {
  const auto shown = children();
  for (const auto& child : shown)
    if (child->z() >= 0) child->removeFromParent();  // the dark background has a negative z and stays
  words_ = nullptr;
  load("UI_Resources/talk1.xml");
}

/// In the layout script, the names of the elements on the right side end with 1.
void CPannelQuestNpcTalk::createControl(const SpriteResource& element) {
  const std::string& id = element.id;
  if (id == "_sub_back") return addBalloon(createSpriteButton(id));
  if (id.ends_with('1') != isOnRight_) return;
  const auto side = isOnRight_ ? storyPictures::right : storyPictures::left;
  if (id.starts_with("_sp_char")) storyPictures::addTeller(*this, line().character, side, element.position.y);
  else if (id.starts_with("_btn_arrow")) blink(createSprite(id));
  else if (isTyped()) storyPictures::write(line().name, createSprite(id));
}

/// Adds the speech balloon. Its touch area covers the whole screen.
void CPannelQuestNpcTalk::addBalloon(cUIButton* balloon) {
  if (!balloon) return;
  constexpr int everywhere = 960;
  constexpr int textSize = 14;
  constexpr float textWidth = 410;
  constexpr Point firstLetter{28, 56};
  balloon->setCallback({this, &CPannelQuestNpcTalk::onTap});
  balloon->setMinTouchSizeWH(everywhere, everywhere);
  if (isTyped()) {
    words_ = new Typewriter(line().text, textSize, textWidth);
    words_->setPosition(firstLetter);
    balloon->addChild(words_);
  } else {
    const Point middle{balloon->size().width / 2, balloon->size().height / 2};
    storyPictures::addLines(*balloon, line().text, textSize - 1, ink::brown, textWidth, middle);
  }
}

void CPannelQuestNpcTalk::onTap() {
  if (words_ && !words_->press()) return;
  if (next_ + 1 == lines_.size()) return BackToGamePlay();
  ++next_;
  isOnRight_ = !isOnRight_;
  speak();
}

void CPannelQuestNpcTalk::BackToGamePlay() {
  playEffect(ZupSoundManager::popup);
  popups::close(this);
  if (then_) then_();
}

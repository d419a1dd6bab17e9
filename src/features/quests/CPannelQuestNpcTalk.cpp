#include "src/features/quests/CPannelQuestNpcTalk.h"

#include <cstdlib>
#include <utility>

#include "engine/Actions.h"
#include "src/data/PlayState.h"
#include "src/data/ZupSoundManager.h"
#include "src/data/quests/QuestBook.h"
#include "src/features/quests/furnitureAdvice.h"
#include "src/features/quests/questWindowParts.h"
#include "src/ui/PlayStage.h"
#include "src/ui/Screen.h"
#include "src/ui/Typewriter.h"
#include "src/ui/messages/help.h"
#include "src/ui/messages/popups.h"

namespace {

const Screen adviceScreen({.state = help::furnitureAdvice, .open = [](const Screen::Arguments& tabAndButton) {
                             CPannelQuestNpcTalk::openAdvice(tabAndButton[0], tabAndButton[1]);
                           }});

void blink(Node* arrow) {
  constexpr float seconds = 0.48f;
  if (arrow)
    arrow->run(actions::repeatForever(actions::sequence({actions::fadeOut(seconds), actions::fadeIn(seconds)})));
}

}  // namespace

CPannelQuestNpcTalk::CPannelQuestNpcTalk(std::vector<Line> lines, bool beginsOnRight, std::function<void()> onClosed)
    : lines_(std::move(lines)), onClosed_(std::move(onClosed)), isOnRight_(beginsOnRight) {
  playEffect(ZupSoundManager::openedOrClosed);
  showLine();
}

void CPannelQuestNpcTalk::open(CPannelQuestNpcTalk* talk, int state) {
  talk->setPositionCenter();
  popups::open(talk, state, stageOrder::popups, /*tag=*/state);
}

void CPannelQuestNpcTalk::tellStory(int slot, const std::function<void()>& onClosed) {
  const QuestMentData* storyTexts = QuestBook::getInstance()->questTexts(slot);
  if (!storyTexts) return;  // the player has no quest in this slot
  std::vector<Line> lines;
  for (const auto& [npc, name, text] : storyTexts->talk) lines.push_back({std::atoi(npc.c_str()), name, text});
  open(new CPannelQuestNpcTalk(lines, /*beginsOnRight=*/false, onClosed), inFront::quest);
}

void CPannelQuestNpcTalk::openAdvice(int tab, int buttonIndex) {
  constexpr int guideCharacter = 7;  // the character who explains the game
  const std::string advice = furnitureAdvice::getIfNew(tab, buttonIndex);
  if (!advice.empty())
    open(new CPannelQuestNpcTalk({{guideCharacter, "", advice}}, /*beginsOnRight=*/true, /*onClosed=*/{}),
         inFront::question);  // the state for any pop-up over a screen
}

/// Replaces the previous line with the current one.
void CPannelQuestNpcTalk::showLine() {
  const auto oldChildren = children();
  for (const auto& child : oldChildren)
    if (child->z() >= 0) child->removeFromParent();  // the dark background has a negative z and stays
  typewriter_ = nullptr;
  load("UI_Resources/talk1.xml");
}

/// In the layout script, the names of the elements on the right side end with 1.
void CPannelQuestNpcTalk::createControl(const SpriteResource& element) {
  const std::string& id = element.id;
  if (id == "_sub_back") return fillBalloon(createSpriteButton(id));
  if (id.ends_with('1') != isOnRight_) return;
  const auto side = isOnRight_ ? questWindowParts::right : questWindowParts::left;
  if (id.starts_with("_sp_char"))
    questWindowParts::addCharacter(*this, currentLine().characterNumber, side, element.position.y);
  else if (id.starts_with("_btn_arrow")) blink(createSprite(id));
  else if (hasSpeaker()) questWindowParts::writeName(currentLine().speakerName, createSprite(id));
}

/// Writes the current line into the speech balloon. The balloon's touch area covers the whole screen, so that the
/// player can tap anywhere.
void CPannelQuestNpcTalk::fillBalloon(cUIButton* balloon) {
  if (!balloon) return;
  constexpr int largerThanScreen = 960;
  constexpr int textSize = 14;
  constexpr float textWidth = 410;
  constexpr Point textPosition{28, 56};
  balloon->setCallback({this, &CPannelQuestNpcTalk::continueTalk});
  balloon->setMinTouchSizeWH(largerThanScreen, largerThanScreen);
  if (hasSpeaker()) {
    typewriter_ = new Typewriter(currentLine().text, textSize, textWidth);
    typewriter_->setPosition(textPosition);
    balloon->addChild(typewriter_);
  } else {
    const Point middle{balloon->size().width / 2, balloon->size().height / 2};
    questWindowParts::addWrappedText(*balloon, currentLine().text, textSize - 1, textColors::brown, textWidth,
                                     middle);
  }
}

void CPannelQuestNpcTalk::continueTalk() {
  // If the line isn't complete yet, tryToContinue() shows the rest and returns false.
  if (typewriter_ && !typewriter_->tryToContinue()) return;
  if (lineIndex_ + 1 == lines_.size()) return BackToGamePlay();
  ++lineIndex_;
  isOnRight_ = !isOnRight_;
  showLine();
}

void CPannelQuestNpcTalk::BackToGamePlay() {
  playEffect(ZupSoundManager::openedOrClosed);
  popups::close(this);
  if (onClosed_) onClosed_();
}

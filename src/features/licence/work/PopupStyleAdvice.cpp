#include "src/features/licence/work/PopupStyleAdvice.h"

#include <algorithm>

#include "engine/Actions.h"
#include "engine/Chance.h"
#include "engine/Timers.h"
#include "src/app/ZupUtility.h"
#include "src/app/paths.h"
#include "src/data/ZupSoundManager.h"
#include "src/ui/CDownloadObjIcon.h"
#include "src/ui/Screen.h"
#include "src/ui/cUIButton.h"
#include "src/ui/cZupIcon.h"
#include "src/ui/messages/popups.h"
#include "src/ui/uiutil.h"
#include "src/world/people/GCharacterManager.h"

using people::goodAdvice, people::badAdvice;

namespace {

const Screen styleAdviceScreen({.state = inFront::styleAdvice, .open = [](const Screen::Arguments& arguments) {
                                  Screen::showPopup(PopupStyleAdvice::create(arguments[0], arguments[1]),
                                                    inFront::message);
                                }});

constexpr char folder[] = "UI_Resources/";
/// The numbers of the person's animations.
enum Movement { wondering = 590, satisfied = 615, delighted = 620, beingStyled = 625, crying = 630 };
enum Sound {
  hairChanges = ZupSoundManager::click,
  curtainMoves = 187,
  drumRoll = 195,
  goodResult = 194,
  fairResult = 186,
  badResult = 24
};

constexpr int zAbovePanel = 1, zAboveDoll = 2, zAboveCurtain = 3, zAboveAll = 430;
constexpr Point personPosition{105, 116}, curtainPosition{105, 140}, aboveHeadPosition{105, 152};
constexpr int curtainFrames = 5;

/// One of the three answers: where the table has its hair style and icon, and how the person reacts to it.
struct Answer {
  int StyleAdviceData::*hair;
  std::string StyleAdviceData::*icon;
  eADVICE_MENT_TYPE reactionSpeech;
  Movement movement;
  int sound;
  const char* reactionFilmStrip;
  int reactionFrameCount;
  Point reactionPosition;
};
/// Returns the row for a people::Advice: good, fair or bad.
const Answer& answerOf(int advice) {
  static const std::array<Answer, 3> answers{{{&StyleAdviceData::good_key, &StyleAdviceData::good, goodStyleSpeech,
                                               delighted, goodResult, "good", 10, personPosition},
                                              {&StyleAdviceData::notgood_key, &StyleAdviceData::notgood,
                                               fairStyleSpeech, satisfied, fairResult, "good", 10, personPosition},
                                              {&StyleAdviceData::bad_key, &StyleAdviceData::bad, badStyleSpeech,
                                               crying, badResult, "bad", 4, aboveHeadPosition}}};
  return answers[static_cast<size_t>(std::clamp<int>(advice, goodAdvice, badAdvice) - 1)];
}

/// Returns the three hair styles to choose from. The table says which styles suit which clothes on the person's upper
/// body.
const StyleAdviceData* adviceFor(int clothesId) {
  constexpr int defaultClothesId = 218;
  const auto& table = *StyleAdviceManager::getInstance();
  const StyleAdviceData* row = table.getItemByType(clothesId);
  return row ? row : table.getItemByType(defaultClothesId);
}

std::vector<Frame> loadFilmStrip(const char* picture, int frameCount) {
  return frames::split(ZupUtility::initTexture(picture, folder), frameCount);
}

}  // namespace

PopupStyleAdvice* PopupStyleAdvice::create(int personSlot, int sex) {
  return GCharacterManager::sharedManager()->getM_character(personSlot) ? new PopupStyleAdvice(personSlot, sex)
                                                                        : nullptr;
}

PopupStyleAdvice::PopupStyleAdvice(int personSlot, int sex)
    : personSlot_(personSlot),
      sex_(sex),
      doll_(GCharacterManager::sharedManager()->copyCharacterWithIndex(personSlot)),
      adviceRow_(adviceFor(doll_->getClothesInfo()[CzupCharacter::chest])) {
  // Shuffles the answers.
  for (size_t i = answerOrder_.size() - 1; i > 0; --i)
    std::swap(answerOrder_[i], answerOrder_[chance::randomNumber() % (i + 1)]);
  playEffect(ZupSoundManager::openedOrClosed);
  load("UI_Resources/styleadvice.xml");

  doll_->setScale(2);
  doll_->setPosition(personPosition - Point{50, 62});  // its position is the lower left corner
  doll_->setAnimation(wondering);
  addChild(doll_, zAbovePanel);
  curtain_ = new Sprite(loadFilmStrip("curtain", curtainFrames).front());
  curtain_->setPosition(curtainPosition);
  addChild(curtain_, zAboveDoll);

  auto* bubble = addPicture("styleadvice_bubble", folder, {personPosition.x, 214}, zAboveCurtain);
  speech_ = new Label("", fontFile, 10, {156, 34}, fonts::Align::centre, textColors::brown);
  speech_->setPosition({bubble->size().width / 2, bubble->size().height / 2 + 4});
  bubble->addChild(speech_);
  showSpeech(greetingSpeech);
}

void PopupStyleAdvice::createControl(const SpriteResource& element) {
  if (element.id.starts_with("answer_")) addAnswer(element);
  else if (element.id == "btn_popup")
    mainButton_ = addButton(element.id, {this, &PopupStyleAdvice::onBtn}, adviceRow_ ? "다음에" : "확인", 12,
                            textColors::brown);
}

void PopupStyleAdvice::addAnswer(const SpriteResource& element) {
  const auto index = static_cast<size_t>(element.id.back() - '1');  // the ids end with 1, 2 and 3
  if (!adviceRow_ || index >= answerButtons_.size()) return;
  cUIButton* button = addButton(element.id, {this, &PopupStyleAdvice::onSelectAdvice});
  if (!button) return;
  answerButtons_[index] = button;
  button->addChild(new CDownloadObjIcon({.folder = "/UI_Resources/Icon_License",
                                         .file = "Icon_" + adviceRow_->*answerOf(answerOrder_[index]).icon,
                                         .position = {button->size().width / 2, button->size().height / 2},
                                         .scale = 0.8f}));
}

void PopupStyleAdvice::showSpeech(eADVICE_MENT_TYPE kind) {
  const auto lines = StyleAdviceMentManager::getInstance()->getListByKind(kind, sex_);
  speech_->setText(lines.empty() ? "" : lines[chance::randomNumber() % lines.size()]->ment);
}

/// Called when the player taps an answer. Closes the curtain, changes the hair behind it, and opens it again. This
/// takes about a second.
void PopupStyleAdvice::onSelectAdvice(ZupSpriteTouch* button) {
  if (step_ != choosing || isCurtainMoving_) return;
  const auto chosenAnswer =
      std::ranges::find(answerButtons_, button, [](const auto& answer) { return answer.get(); });
  chosenAdvice_ = answerOrder_[static_cast<size_t>(chosenAnswer - answerButtons_.begin())];
  if (chosenMark_) chosenMark_->removeFromParent();
  mainButton_->setLableString("어때요?");
  chosenMark_ = uiutil::addPicture(*button, "styleadvice_chosen", folder,
                                   {button->size().width / 2, button->size().height / 2});
  isCurtainMoving_ = true;
  playEffect(curtainMoves);
  doll_->setAnimation(wondering);

  const auto closing = loadFilmStrip("curtain", curtainFrames);
  auto closingAndOpening = closing;
  closingAndOpening.insert(closingAndOpening.end(), closing.rbegin(), closing.rend());
  curtain_->run(actions::animate(closingAndOpening, 0.1f));
  run(actions::sequence({actions::delay(0.5f), actions::call([this](Node&) { changeHair(); }), actions::delay(0.5f),
                         actions::call([this](Node&) { doll_->setAnimation(beingStyled); }), actions::delay(0.2f),
                         actions::call([this](Node&) {
                           isCurtainMoving_ = false;
                           showSpeech(stylingSpeech);
                         })}));
}

void PopupStyleAdvice::changeHair() {
  playEffect(hairChanges);
  doll_->ItemRemoveWithKind(CzupCharacter::hair);
  doll_->removeClothesWithKind(CzupCharacter::hair);
  doll_->setClothesWithSubParts(CzupCharacter::hair, adviceRow_->*answerOf(chosenAdvice_).hair);
}

void PopupStyleAdvice::onBtn() {
  if (step_ == done || !chosenAdvice_) finish();
  else if (step_ == choosing) howStyling();
}

/// Shows the gauge that fills until the person says how the new hair looks.
void PopupStyleAdvice::howStyling() {
  step_ = revealing;
  playEffect(drumRoll);
  const Point popupMiddle{size().width / 2, size().height / 2};
  auto* panel = addPicture("styleadvice_pop", folder, popupMiddle, zAboveAll);
  progressPanel_ = panel;
  panel->setScale(0.4f);
  panel->run(actions::sequence({actions::scaleBy(0.2f, 3), actions::scaleBy(0.2f, 0.84f)}));
  const Point panelMiddle{panel->size().width / 2, panel->size().height / 2};
  uiutil::addPicture(*panel, "titleP_styling", folder, panelMiddle + Point{0, 58});
  Sprite* animation = createAnimatedSprite(loadFilmStrip("styling", 5), 0.1f);
  animation->setPosition(panelMiddle + Point{0, 6});
  panel->addChild(animation);
  const auto* gaugeBackground =
      uiutil::addPicture(*panel, "styleadvice_gageback", folder, panelMiddle - Point{0, 52});
  gauge_ = uiutil::addPicture(*panel, "styleadvice_gage", folder,
                              gaugeBackground->position() - Point{gaugeBackground->size().width / 2, 0});
  gauge_->setAnchor({0, 0.5f});
  fullGaugeSize_ = gauge_->size();
  gauge_->setTextureRect({});
  timers::callEvery(0.1f, {this, &PopupStyleAdvice::fillGauge});
}

void PopupStyleAdvice::fillGauge() {
  constexpr int maxSteps = 15;
  const float filledShare = static_cast<float>(++gaugeSteps_) / maxSteps;
  gauge_->setTextureRect({0, 0, fullGaugeSize_.width * filledShare, fullGaugeSize_.height});
  if (gaugeSteps_ < maxSteps) return;
  timers::stop({this, &PopupStyleAdvice::fillGauge});
  removeChild(progressPanel_);
  showResult();
}

void PopupStyleAdvice::showResult() {
  const Answer& answer = answerOf(chosenAdvice_);
  step_ = done;
  mainButton_->setLableString("확인");
  doll_->setAnimation(answer.movement);
  playEffect(answer.sound);
  Sprite* mood = createAnimatedSprite(loadFilmStrip(answer.reactionFilmStrip, answer.reactionFrameCount), 0.1f);
  mood->setPosition(answer.reactionPosition);
  addChild(mood, zAboveDoll);
  showSpeech(answer.reactionSpeech);
}

/// Closes the pop-up. The person in the shop then reacts to the chosen advice, or goes on without any.
void PopupStyleAdvice::finish() {
  popups::close(this);
  if (GCharacter* person = GCharacterManager::sharedManager()->getM_character(personSlot_))
    person->ChangeState_ADVICE_DONE(chosenAdvice_);
}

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
enum Movement { wondering = 590, fair = 615, delighted = 620, beingStyled = 625, crying = 630 };
enum Sound { hairChanges = ZupSoundManager::click, curtainMoves = 187, drumRoll = 195 };

constexpr int overPanel = 1, overDoll = 2, overCurtain = 3, overAll = 430;
constexpr Point personPlace{105, 116}, curtainPlace{105, 140}, overHead{105, 152};
constexpr int curtainFrames = 5;

/// One of the three answers: its hair style with an icon, and how the person reacts to it.
struct Answer {
  int StyleAdviceData::*hair;
  std::string StyleAdviceData::*icon;
  eADVICE_MENT_TYPE reply;
  Movement movement;
  int sound;
  const char* reactionFilm;
  int filmFrames;
  Point reactionPlace;
};
/// Returns the row for a people::Advice.
const Answer& answerOf(int advice) {
  static const std::array<Answer, 3> answers{
      {{&StyleAdviceData::good_key, &StyleAdviceData::good, ADVICE_MENT_GOOD, delighted, 194, "good", 10,
        personPlace},
       {&StyleAdviceData::notgood_key, &StyleAdviceData::notgood, ADVICE_MENT_NOTGOOD, fair, 186, "good", 10,
        personPlace},
       {&StyleAdviceData::bad_key, &StyleAdviceData::bad, ADVICE_MENT_BAD, crying, 24, "bad", 4, overHead}}};
  return answers[static_cast<size_t>(std::clamp<int>(advice, goodAdvice, badAdvice) - 1)];
}

const StyleAdviceData* adviceFor(int topCode) {
  constexpr int defaultTopCode = 218;
  const auto& table = *StyleAdviceManager::getInstance();
  const StyleAdviceData* row = table.getItemByType(topCode);
  return row ? row : table.getItemByType(defaultTopCode);
}

std::vector<Frame> cutFilm(const char* name, int frames) {
  return frames::split(ZupUtility::initTexture(name, folder), frames);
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
      advice_(adviceFor(doll_->getClothesInfo()[CzupCharacter::chest])) {
  for (size_t i = answerOrder_.size() - 1; i > 0; --i)
    std::swap(answerOrder_[i], answerOrder_[chance::next() % (i + 1)]);
  playEffect(ZupSoundManager::popup);
  load("UI_Resources/styleadvice.xml");

  doll_->setScale(2);
  doll_->setPosition(personPlace - Point{50, 62});  // its position is the lower left corner
  doll_->setAnimation(wondering);
  addChild(doll_, overPanel);
  curtain_ = new Sprite(cutFilm("curtain", curtainFrames).front());
  curtain_->setPosition(curtainPlace);
  addChild(curtain_, overDoll);

  auto* bubble = addPicture("styleadvice_bubble", folder, {personPlace.x, 214}, overCurtain);
  speech_ = new Label("", fontFile, 10, {156, 34}, fonts::Align::centre, ink::brown);
  speech_->setPosition({bubble->size().width / 2, bubble->size().height / 2 + 4});
  bubble->addChild(speech_);
  say(ADVICE_MENT_GREETING);
}

void PopupStyleAdvice::createControl(const SpriteResource& element) {
  if (element.id.starts_with("answer_")) addAnswer(element);
  else if (element.id == "btn_popup")
    mainButton_ =
        addButton(element.id, {this, &PopupStyleAdvice::onBtn}, advice_ ? "다음에" : "확인", 12, ink::brown);
}

void PopupStyleAdvice::addAnswer(const SpriteResource& element) {
  const auto index = static_cast<size_t>(element.id.back() - '1');
  if (!advice_ || index >= answers_.size()) return;
  cUIButton* button = addButton(element.id, {this, &PopupStyleAdvice::onSelectAdvice});
  if (!button) return;
  answers_[index] = button;
  button->addChild(new CDownloadObjIcon({.folder = "/UI_Resources/Icon_License",
                                         .file = "Icon_" + advice_->*answerOf(answerOrder_[index]).icon,
                                         .position = {button->size().width / 2, button->size().height / 2},
                                         .scale = 0.8f}));
}

void PopupStyleAdvice::say(eADVICE_MENT_TYPE kind) {
  const auto lines = StyleAdviceMentManager::getInstance()->getListByKind(kind, sex_);
  speech_->setText(lines.empty() ? "" : lines[chance::next() % lines.size()]->ment);
}

// Closes the curtain, changes the hair behind it, and opens it again. This takes about a second.

void PopupStyleAdvice::onSelectAdvice(ZupSpriteTouch* button) {
  if (step_ != choosing || isCurtainMoving_) return;
  const auto chosenAnswer = std::ranges::find(answers_, button, [](const auto& answer) { return answer.get(); });
  chosenAdvice_ = answerOrder_[static_cast<size_t>(chosenAnswer - answers_.begin())];
  if (mark_) mark_->removeFromParent();
  mainButton_->setLableString("어때요?");
  mark_ = uiutil::addPicture(*button, "styleadvice_chosen", folder,
                             {button->size().width / 2, button->size().height / 2});
  isCurtainMoving_ = true;
  playEffect(curtainMoves);
  doll_->setAnimation(wondering);

  const auto closing = cutFilm("curtain", curtainFrames);
  auto frames = closing;
  frames.insert(frames.end(), closing.rbegin(), closing.rend());
  curtain_->run(actions::animate(frames, 0.1f));
  run(actions::sequence({actions::delay(0.5f), actions::call([this](Node&) { changeHair(); }), actions::delay(0.5f),
                         actions::call([this](Node&) { doll_->setAnimation(beingStyled); }), actions::delay(0.2f),
                         actions::call([this](Node&) {
                           isCurtainMoving_ = false;
                           say(ADVICE_MENT_STYLING);
                         })}));
}

void PopupStyleAdvice::changeHair() {
  playEffect(hairChanges);
  doll_->ItemRemoveWithKind(CzupCharacter::hair);
  doll_->removeClothesWithKind(CzupCharacter::hair);
  doll_->setClothesWithSubParts(CzupCharacter::hair, advice_->*answerOf(chosenAdvice_).hair);
}

void PopupStyleAdvice::onBtn() {
  if (step_ == done || !chosenAdvice_) finish();
  else if (step_ == choosing) howStyling();
}

void PopupStyleAdvice::howStyling() {
  step_ = revealing;
  playEffect(drumRoll);
  const Point middle{size().width / 2, size().height / 2};
  auto* panel = addPicture("styleadvice_pop", folder, middle, overAll);
  progressPanel_ = panel;
  panel->setScale(0.4f);
  panel->run(actions::sequence({actions::scaleBy(0.2f, 3), actions::scaleBy(0.2f, 0.84f)}));
  const Point centre{panel->size().width / 2, panel->size().height / 2};
  uiutil::addPicture(*panel, "titleP_styling", folder, centre + Point{0, 58});
  Sprite* animation = playFrames(cutFilm("styling", 5), 0.1f);
  animation->setPosition(centre + Point{0, 6});
  panel->addChild(animation);
  const auto* gaugeBackground = uiutil::addPicture(*panel, "styleadvice_gageback", folder, centre - Point{0, 52});
  gauge_ = uiutil::addPicture(*panel, "styleadvice_gage", folder,
                              gaugeBackground->position() - Point{gaugeBackground->size().width / 2, 0});
  gauge_->setAnchor({0, 0.5f});
  fullGaugeSize_ = gauge_->size();
  gauge_->setTextureRect({});
  timers::every(0.1f, {this, &PopupStyleAdvice::fillGauge});
}

void PopupStyleAdvice::fillGauge() {
  constexpr int totalSteps = 15;
  const float share = static_cast<float>(++gaugeSteps_) / totalSteps;
  gauge_->setTextureRect({0, 0, fullGaugeSize_.width * share, fullGaugeSize_.height});
  if (gaugeSteps_ < totalSteps) return;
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
  Sprite* mood = playFrames(cutFilm(answer.reactionFilm, answer.filmFrames), 0.1f);
  mood->setPosition(answer.reactionPlace);
  addChild(mood, overDoll);
  say(answer.reply);
}

/// Closes the pop-up and tells the person in the shop the result, which is 0 if the player hasn't tried any answer.
void PopupStyleAdvice::finish() {
  popups::close(this);
  if (GCharacter* person = GCharacterManager::sharedManager()->getM_character(personSlot_))
    person->ChangeState_ADVICE_DONE(chosenAdvice_);
}

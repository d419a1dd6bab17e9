#include "src/features/licence/work/PopupStylebook.h"

#include "engine/Timers.h"
#include "src/app/Text.h"
#include "src/data/Price.h"
#include "src/data/ZupSoundManager.h"
#include "src/data/inventories/WorkInven.h"
#include "src/data/quests/QuestBook.h"
#include "src/data/tables/Licences.h"
#include "src/features/licence/licenceMessages.h"
#include "src/features/licence/work/WorkPicture.h"
#include "src/features/licence/work/workTimeText.h"
#include "src/ui/Screen.h"
#include "src/ui/icons.h"
#include "src/ui/messages/popups.h"
#include "src/ui/uiutil.h"
#include "src/world/people/GCharacterManager.h"

namespace {

const Screen clerkWorkScreen({.state = inFront::clerkWork, .open = [](const Screen::Arguments& arguments) {
                                Screen::showPopup(PopupStylebook::create(arguments[0]), inFront::question);
                              }});

/// Returns the background that fits a kind of licence, or null. The kinds are the first ten numbers of people::Step.
const char* jobPicture(int kind) {
  static constexpr const char* pictures[] = {"job_cut",     "job_dye",     "job_dye",     "job_nail",
                                             "job_makeup",  "job_massage", "job_tanning", "job_massage",
                                             "job_massage", "job_massage"};
  return kind >= 0 && kind < std::ssize(pictures) ? pictures[kind] : nullptr;
}

}  // namespace

PopupStylebook* PopupStylebook::create(int slot) {
  const GCharacter* clerk = GCharacterManager::sharedManager()->getM_character(slot);
  // `nobody` (-1) also stands for no work.
  const int workId = clerk ? clerk->Get_Live_Clerk_WorkID() : GCharacter::nobody;
  const bool isWorking = workId != GCharacter::nobody && WorkInven::getInstance()->getWorkCount(clerk->m_clerkId) > 0;
  return isWorking ? new PopupStylebook(*clerk, workId) : nullptr;
}

PopupStylebook::PopupStylebook(const GCharacter& clerk, int workId) : clerkId_(clerk.m_clerkId), workId_(workId) {
  playEffect(ZupSoundManager::openedOrClosed);
  load("UI_Resources/stylebook_boxpop.xml");
  constexpr Color white{255, 255, 255};
  addText(clerk.m_NickName, 12, white, {138, 168});
  const WorkData* currentWork = WorkInven::getInstance()->work_get_live(clerkId_);
  if (const LicenseData* licence = LicenseManager::getInstance()->getItemByID(currentWork->nLicenseID)) {
    showLicence(*licence);
    showWork(clerk, *licence);
  }
  customersLabel_ = addText("", 13, textColors::brown, {200, 84});
  timeLabel_ = addText("", 9, textColors::brown, {200, 68});
  updateWork(/*seconds=*/0);
}

void PopupStylebook::createControl(const SpriteResource& element) {
  if (element.id == "close") addButton(element.id, {this, &PopupStylebook::onClose});
  else if (element.id == "buyYes") addFinishButton(element.id);
  else createSprite(element.id);
}

void PopupStylebook::addFinishButton(const std::string& id) {
  if (QuestBook::getInstance()->isTutorialRunning()) return;
  finishButton_ = addButton(id, {this, &PopupStylebook::onBuyYes}, " ");
  uiutil::addPicture(*finishButton_, "cash_m", "UI_Resources/", {28, finishButton_->size().height / 2});
}

void PopupStylebook::showLicence(const LicenseData& licence) {
  if (const char* picture = jobPicture(licence.Kind)) addPicture(picture, "UI_Resources/", {78, 96});
  addChild(icons::licence(licence, {200, 126}, 0.6f), zAboveScript);
  addText(licence.Name, 10, textColors::brown, {200, 101});
}

void PopupStylebook::showWork(const GCharacter& clerk, const LicenseData& licence) {
  auto* scene = new WorkPicture(clerk, licence);
  scene->setPosition({78, 62});
  addChild(scene, zAboveScript + 1);
}

void PopupStylebook::onEnter() {
  UIBase::onEnter();
  timers::callEvery(timers::eachFrame, {this, &PopupStylebook::updateWork});
}

void PopupStylebook::updateWork(float seconds) {
  WorkInven& works = *WorkInven::getInstance();
  works.work_update(seconds);  // while a pop-up is open, nothing else updates the work
  const int customersLeft = works.getWorkCount(clerkId_);
  if (customersLeft == customersLeft_) return;
  if (customersLeft == 0) return close();  // the clerk has finished
  customersLeft_ = customersLeft;
  customersLabel_->setText(MakeStr("%d회 남음", customersLeft));
  timeLabel_->setText(workTimeText(works.work_get_live(clerkId_)->unitTime * customersLeft));
  if (finishButton_)
    finishButton_->setLableString(MakeStr(" %d  즉시 완료", priceToFinish(customersLeft)), 11, textColors::caption);
}

void PopupStylebook::close() { popups::close(this); }

void PopupStylebook::onClose() {
  playEffect(ZupSoundManager::click);
  close();
}

void PopupStylebook::onBuyYes() {
  const Price price{Money::cash, priceToFinish(customersLeft_)};
  close();
  if (price.canPay()) licenceMessages::askToFinishWork(workId_, price);
  else price.offerMoreMoney();
}

#include "src/data/QuestBook.h"

#include "src/app/NotBuilt.h"

QuestBook* QuestBook::getInstance() {
  static auto& book = *new QuestBook;
  return &book;
}

void QuestBook::Change_Quest_Value(int, int, int) { notBuilt("QuestBook::Change_Quest_Value"); }

bool QuestBook::IsLiveQuestKind(int) const { return notBuilt("QuestBook::IsLiveQuestKind"), false; }

void QuestBook::quest_update(float) { notBuilt("QuestBook::quest_update"); }

void QuestBook::Change_Quest_Now() { notBuilt("QuestBook::Change_Quest_Now"); }

void QuestBook::Change_Quest_Read(int) { notBuilt("QuestBook::Change_Quest_Read"); }

void QuestBook::Change_Quest_Complete(int) { notBuilt("QuestBook::Change_Quest_Complete"); }

bool QuestBook::IsQuestOK(int) const { return notBuilt("QuestBook::IsQuestOK"), false; }

void QuestBook::setState(int, int) { notBuilt("QuestBook::setState"); }

const QuestData* QuestBook::get_cur_quest(int) const { return notBuilt("QuestBook::get_cur_quest"), nullptr; }

const QuestMentData* QuestBook::ment(int) const { return notBuilt("QuestBook::ment"), nullptr; }

void QuestBook::request_quest_data() { notBuilt("QuestBook::request_quest_data"); }

void QuestBook::Response_OK(int, int) { notBuilt("QuestBook::Response_OK"); }

void QuestBook::StartQuest() { notBuilt("QuestBook::StartQuest"); }

void QuestBook::IntQuestMan() { notBuilt("QuestBook::IntQuestMan"); }

void QuestBook::ReActiveExtraQuest() { notBuilt("QuestBook::ReActiveExtraQuest"); }

void QuestBook::leaveQuestScreen() { notBuilt("QuestBook::leaveQuestScreen"); }

void QuestBook::SetArrowPosition() { notBuilt("QuestBook::SetArrowPosition"); }

void QuestBook::HideArrowPositon() { notBuilt("QuestBook::HideArrowPositon"); }

void QuestBook::setArrowStep(int) { notBuilt("QuestBook::setArrowStep"); }

void QuestBook::OpenQuestIconMenu(int) { notBuilt("QuestBook::OpenQuestIconMenu"); }

void QuestBook::SetVisible_Icon_menu_quest(bool) { notBuilt("QuestBook::SetVisible_Icon_menu_quest"); }

bool QuestBook::IsTutorialQuest() const { return notBuilt("QuestBook::IsTutorialQuest"), false; }

bool QuestBook::IsOnTutorial() const { return notBuilt("QuestBook::IsOnTutorial"), false; }

bool QuestBook::IsQuestActive(int, int) const { return notBuilt("QuestBook::IsQuestActive"), false; }

bool QuestBook::HoldSubMenuForTutorial(int, int) const {
  return notBuilt("QuestBook::HoldSubMenuForTutorial"), false;
}

bool QuestBook::HoldScrollForQuest(int, int) const { return notBuilt("QuestBook::HoldScrollForQuest"), false; }

bool QuestBook::HoldTabForQuest(int) const { return notBuilt("QuestBook::HoldTabForQuest"), false; }

bool QuestBook::HoldMenuInBtnForQuest(int, int) const { return notBuilt("QuestBook::HoldMenuInBtnForQuest"), false; }

#include "src/play/guests/Guests.h"

#include "engine/Timers.h"
#include "src/app/NotBuilt.h"

void Guests::scheduleStateBalloon() { timers::every(2, {this, &Guests::DeleteStateBalloon}); }

void Guests::unscheduleStateBalloon() { timers::stop({this, &Guests::DeleteStateBalloon}); }

void Guests::DeleteStateBalloon() { notBuilt("Guests::DeleteStateBalloon"); }

void Guests::initCharacter() { notBuilt("Guests::initCharacter"); }

void Guests::allUserCreate(bool, int) { notBuilt("Guests::allUserCreate"); }

void Guests::processForAllClerkCreate() { notBuilt("Guests::processForAllClerkCreate"); }

void Guests::addPlayersInShop() { notBuilt("Guests::addPlayersInShop"); }

void Guests::addPlayerByTimer() { notBuilt("Guests::addPlayerByTimer"); }

void Guests::checkShowNoticeNPC() { notBuilt("Guests::checkShowNoticeNPC"); }

void Guests::AddPasserByMove() { notBuilt("Guests::AddPasserByMove"); }

void Guests::getLeftTime() { notBuilt("Guests::getLeftTime"); }

void Guests::characterDelete() { notBuilt("Guests::characterDelete"); }

void Guests::deleteAllPlayer() { notBuilt("Guests::deleteAllPlayer"); }

void Guests::reorderObjectInShop() { notBuilt("Guests::reorderObjectInShop"); }

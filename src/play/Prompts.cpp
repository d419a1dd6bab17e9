#include "src/play/Prompts.h"

#include "engine/Timers.h"
#include "src/app/NotBuilt.h"

void Prompts::schedulePlayerInfo() { timers::every(3, {this, &Prompts::RunPlayerInfo}); }

void Prompts::unschedulePlayerInfo() { timers::stop({this, &Prompts::RunPlayerInfo}); }

void Prompts::RunPlayerInfo() { notBuilt("Prompts::RunPlayerInfo"); }

void Prompts::PhotoAddCheck() { notBuilt("Prompts::PhotoAddCheck"); }

void Prompts::RecommendCheck() { notBuilt("Prompts::RecommendCheck"); }

void Prompts::SavePhotoState() { notBuilt("Prompts::SavePhotoState"); }

void Prompts::setEventSystemAlert(const std::string&, const std::string&, const std::string&, int) {
  notBuilt("Prompts::setEventSystemAlert");
}

void Prompts::alertView(int) { notBuilt("Prompts::alertView"); }

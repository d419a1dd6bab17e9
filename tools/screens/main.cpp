#include <sys/wait.h>
#include <unistd.h>

#include <algorithm>
#include <cstdlib>
#include <filesystem>
#include <iostream>

#include "engine/Director.h"
#include "src/data/PlayState.h"
#include "src/data/ZupGameData.h"
#include "src/ui/ZupBaseLayer.h"
#include "src/ui/messages/PopupManager.h"
#include "src/ui/messages/popups.h"
#include "src/world/map/shopSize.h"
#include "src/world/people/DecoPopPoint.h"
#include "tools/known.h"
#include "tools/screens/Show.h"

namespace {

std::vector<const Show*>& known() {
  static std::vector<const Show*> known;
  return known;
}

/// Each in a process of its own, as the library can be started once.
bool play(const Show& show, const std::string& folder) {
  const pid_t child = fork();
  if (child == 0) {
    {
      ShowRoom room(folder, show.name);
      show.play(room);
    }
    std::_Exit(0);
  }
  int status = 0;
  waitpid(child, &status, 0);
  if (status != 0) std::cerr << show.name << " has failed\n";
  return status == 0;
}

}  // namespace

Show::Show(const char* name, void (*play)(ShowRoom& room)) : name(name), play(play) { known().push_back(this); }

const std::vector<const Show*>& Show::all() { return known(); }

ShowRoom::ShowRoom(const std::string& folder, const std::string& show)
    : shop((unpackResources(stage), stage)), file_(folder + "/" + show + "-") {
  stage.waitsForPictures = true;
}

void ShowRoom::be(int level) {
  player().setM_level(level);
  player().setGold(1500 * level);
  player().setCash(3 * level);
  player().hearts = 10 * level;
  player().beautyProducts = 20 * level;
  player().shopExtensionStep = level / 5 + 1;
  shop.furnish(getShopSizeWithShopLevel(player().shopExtensionStep), level);
  shop.employEverybody();
  shop.open();
  DecoPopPoint::updatePoint();
  // People appear once their pictures have been read.
  for (int i = 0; i < 8; ++i) {
    shop.step();
    stage.run(0.05);
  }
}

void ShowRoom::picture(const std::string& name, double seconds) {
  shop.play->setNetworkLock(false);  // there is no server to wait for
  stage.run(seconds);
  director::picture().savePng(file_ + name + ".png");
}

void ShowRoom::clear() {
  shop.play->setNetworkLock(false);
  PopupManager::sharedManager()->removeAllPopupWindow();
  popups::closeAll();
  for (int frames = 0; frames < 60 && !PlayState::current().isShopInFront(); ++frames) {
    if (auto* front = shop.play->childByTag<ZupBaseLayer>(PlayState::current().popupState)) front->BackToGamePlay();
    stage.frame();
  }
}

/// Keeps pictures of the game's screens: screens DIR [NAME...]
int main(int argc, char** argv) {
  const std::string folder = argc > 1 ? argv[1] : "screens";
  std::vector<std::string> known;
  for (const Show* show : Show::all()) known.push_back(show->name);
  const std::vector<std::string> wanted = argc > 2 ? std::vector<std::string>(argv + 2, argv + argc) : known;
  if (!areKnown(wanted, known)) return 2;
  std::filesystem::create_directories(folder);
  bool isFine = true;
  for (const Show* show : Show::all())
    if (std::ranges::count(wanted, show->name)) isFine = play(*show, folder) && isFine;
  return isFine ? 0 : 1;
}

#include <sys/wait.h>
#include <unistd.h>

#include <algorithm>
#include <cctype>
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
#include "tools/screens/Show.h"

namespace {

std::vector<const Show*>& known() {
  static std::vector<const Show*> known;
  return known;
}

/// Each show runs in a process of its own, because a process can only start the library once.
bool play(const Show& show, const std::string& folder, const std::vector<int>& numbers) {
  const pid_t child = fork();
  if (child == 0) {
    {
      ShowRoom room(folder + "/" + show.name, numbers);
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

Show::Show(const std::string& name, void (*play)(ShowRoom& room)) : name(name), play(play) {
  known().push_back(this);
}

ShowRoom::ShowRoom(const std::string& folder, const std::vector<int>& numbers)
    : shop((unpackResources(stage), stage)), numbers_(numbers), folder_(folder) {
  std::filesystem::create_directories(folder);
  stage.waitsForPictures = true;
}

std::vector<int> ShowRoom::numbersOr(const std::vector<int>& usual) const {
  return numbers_.empty() ? usual : numbers_;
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
  letPeopleAppear();
}

void ShowRoom::letPeopleAppear() {
  for (int i = 0; i < 8; ++i) {
    shop.step();
    stage.run(0.05);
  }
}

void ShowRoom::picture(const std::string& name, double seconds) {
  shop.play->setNetworkLock(false);  // there is no server to wait for
  stage.run(seconds);
  keep(director::renderPicture(), name);
}

void ShowRoom::keep(const Pixels& picture, const std::string& name) const {
  picture.savePng(folder_ + "/" + name + ".png");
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

/// Saves pictures of the game. Each show has its own folder. Usage: screens DIR [NAME... [NUMBER...]]
int main(int argc, char** argv) {
  const std::string folder = argc > 1 ? argv[1] : "/tmp/prismelle-gallery";
  std::vector<const Show*> wanted;
  std::vector<int> numbers;
  for (int i = 2; i < argc; ++i) {
    const auto show = std::ranges::find(known(), std::string(argv[i]), &Show::name);
    if (show != known().end()) {
      wanted.push_back(*show);
    } else if (!wanted.empty() && std::isdigit(*argv[i])) {
      numbers.push_back(std::atoi(argv[i]));
    } else {
      std::cerr << "There is no \"" << argv[i] << "\". These are known:\n";
      for (const Show* one : known()) std::cerr << "  " << one->name << "\n";
      return 2;
    }
  }
  bool isFine = true;
  for (const Show* show : wanted.empty() ? known() : wanted) isFine = play(*show, folder, numbers) && isFine;
  return isFine ? 0 : 1;
}

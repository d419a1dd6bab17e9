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
#include "tools/screens/Gallery.h"

namespace {

std::vector<const GallerySection*>& allShows() {
  static std::vector<const GallerySection*> allShows;
  return allShows;
}

/// Each section runs in a process of its own, because a process can only start the library once.
bool runInOwnProcess(const GallerySection& show, const std::string& folder, const std::vector<int>& numbers) {
  const pid_t child = fork();
  if (child == 0) {
    {
      Gallery room(folder + "/" + show.name, numbers);
      show.takePictures(room);
    }
    std::_Exit(0);
  }
  int status = 0;
  waitpid(child, &status, 0);
  if (status != 0) std::cerr << show.name << ": not all pictures could be saved\n";
  return status == 0;
}

}  // namespace

GallerySection::GallerySection(const std::string& name, void (*takePictures)(Gallery& room))
    : name(name), takePictures(takePictures) {
  allShows().push_back(this);
}

Gallery::Gallery(const std::string& folder, const std::vector<int>& numbers)
    : shop((installResources(stage), stage)), numbers_(numbers), folder_(folder) {
  std::filesystem::create_directories(folder);
  stage.waitsForPictures = true;
}

std::vector<int> Gallery::numbersOr(const std::vector<int>& defaults) const {
  return numbers_.empty() ? defaults : numbers_;
}

void Gallery::prepareShop(int level) {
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

void Gallery::letPeopleAppear() {
  for (int i = 0; i < 8; ++i) {
    shop.step();
    stage.run(0.05);
  }
}

void Gallery::savePicture(const std::string& name, double seconds) {
  shop.play->setNetworkLock(false);  // there is no server to wait for
  stage.run(seconds);
  savePixels(director::renderPicture(), name);
}

void Gallery::savePixels(const Pixels& picture, const std::string& name) const {
  if (!picture.savePng(folder_ + "/" + name + ".png")) std::_Exit(1);  // runInOwnProcess() reports it
}

void Gallery::closePopup() { popups::close(shop.play->childByTag(PlayState::current().screenInFront)); }

void Gallery::closeScreens() {
  shop.play->setNetworkLock(false);
  PopupManager::sharedManager()->removeAllPopupWindow();
  popups::closeAll();
  for (int frames = 0; frames < 60 && !PlayState::current().isShopInFront(); ++frames) {
    if (auto* front = shop.play->childByTag<ZupBaseLayer>(PlayState::current().screenInFront))
      front->BackToGamePlay();
    stage.frame();
  }
}

std::string twoDigits(int level) { return (level < 10 ? "0" : "") + std::to_string(level); }

/// Saves pictures of the game. Each section has its own folder. Usage: screens DIR [NAME... [NUMBER...]]
int main(int argc, char** argv) {
  const std::string folder = argc > 1 ? argv[1] : "/tmp/prismelle-gallery";
  std::vector<const GallerySection*> wanted;
  std::vector<int> numbers;
  for (int i = 2; i < argc; ++i) {
    const auto show = std::ranges::find(allShows(), std::string(argv[i]), &GallerySection::name);
    if (show != allShows().end()) {
      wanted.push_back(*show);
    } else if (!wanted.empty() && std::isdigit(*argv[i])) {
      numbers.push_back(std::atoi(argv[i]));
    } else {
      std::cerr << "Unknown name \"" << argv[i] << "\". The known names are:\n";
      for (const GallerySection* one : allShows()) std::cerr << "  " << one->name << "\n";
      return 2;
    }
  }
  bool hasSucceeded = true;
  for (const GallerySection* show : wanted.empty() ? allShows() : wanted)
    hasSucceeded = runInOwnProcess(*show, folder, numbers) && hasSucceeded;
  return hasSucceeded ? 0 : 1;
}

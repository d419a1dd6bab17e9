#include "src/features/progress/CPannelHelp.h"

#include "src/app/BuildSettings.h"
#include "src/app/Text.h"
#include "src/data/ZupSoundManager.h"
#include "src/features/progress/HelpLayer.h"
#include "src/features/progress/helpTopics.h"
#include "src/platform/ZMPManagerAndroid.h"
#include "src/ui/Screen.h"
#include "src/ui/faces/Portrait.h"
#include "src/ui/lists/VerticalScroll.h"
#include "src/ui/uiutil.h"

namespace {

constexpr Color white{255, 255, 255};

const Screen helpScreen({.state = inFront::help, .opensFrom = Screen::ownShop, .coversShop = true, .open = [](auto&) {
                           Screen::show<CPannelHelp>();
                         }});

}  // namespace

CPannelHelp::CPannelHelp() {
  load("UI_Resources/help.xml");
  addText("도움말", 16, white, {14, 304}, {0, 0.5f});
  auto* guide = new Portrait(Portrait::guide);  // the character who explains the game
  guide->setScale(0.75f);
  guide->setPosition({136, 109});
  addChild(guide);

  auto* list = new cUITextScroll({HelpLayer::width, 276});
  list->initScroll(HelpLayer::height);
  list->setPosition({6, 4});
  addChild(list, 1);
  for (int topic = 0; topic < std::ssize(helpTopics); ++topic) {
    HelpLayer* row = topicRows_.emplace_back(new HelpLayer(topic));
    row->setPosition({0, list->size().height - HelpLayer::height * static_cast<float>(topic + 1)});
    row->setCommand({this, &CPannelHelp::showTappedTopic});
    list->addItem(row);
  }
  constexpr int firstTopic = 0;
  showTopic(firstTopic);
}

void CPannelHelp::createControl(const SpriteResource& element) {
  if (element.id == "btn_close") addButton(element.id, {this, &CPannelHelp::onBtnX});
  else addButton(element.id, {this, &CPannelHelp::onBtnQA_Desk}, "고객센터 가기", 12);
}

void CPannelHelp::showTappedTopic(cUICmdTarget* row) {
  playEffect(ZupSoundManager::click);
  showTopic(static_cast<HelpLayer*>(row)->topicIndex);
}

void CPannelHelp::showTopic(int topic) {
  for (HelpLayer* row : topicRows_) row->setChosen(row->topicIndex == topic);
  removeChild(page_);
  page_ = new Node;
  addChild(page_, 1);

  const HelpTopic& text = helpTopics[topic];
  uiutil::addText(*page_, text.name, 15, {108, 67, 67}, {360, 270});
  uiutil::addPicture(*page_, "help_" + IntToStr(topic), "Help/phone/", {360, 201});
  uiutil::addPicture(*page_, "bubble", "Help/phone/", {306, 91}, 1);
  uiutil::addText(*page_, text.description, 10, {191, 76, 101}, {306, 87}, {0.5f, 0.5f}, 1);
  uiutil::addText(*page_, text.tip, 10, {42, 129, 110}, {306, 31}, {0.5f, 0.5f}, 1);
}

void CPannelHelp::onBtnX() {
  BackToGamePlay();
  playEffect(ZupSoundManager::click);
}

/// Opens the page where players help each other, because the messenger no longer has a customer centre.
void CPannelHelp::onBtnQA_Desk() {
  playEffect(ZupSoundManager::click);
  platform().openUrl(buildSettings().communityPage);
}

#include "src/ui/PopupManager.h"

#include "src/app/NotBuilt.h"

PopupManager* PopupManager::sharedManager() {
  static PopupManager manager;
  return &manager;
}

void PopupManager::pushPopupOneButton(int, const std::string&) { notBuilt("PopupManager::pushPopupOneButton"); }

void PopupManager::popPopup() { notBuilt("PopupManager::popPopup"); }

void PopupManager::removeAllPopupWindow() { notBuilt("PopupManager::removeAllPopupWindow"); }

Node* PopupManager::getCurrentPopupLayer() const { return nullptr; }

int PopupManager::getCurrentPopupKind() const { return -1; }

bool PopupManager::isEnableTouch() const { return true; }

bool PopupManager::isShowBackgroundSalePopop() const { return true; }

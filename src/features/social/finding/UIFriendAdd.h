#pragma once

#include "src/data/PlayState.h"
#include "src/ui/UIBase.h"

class cUICmdTarget;
class cUITextScroll;
class FriendCard;
class UITabControl;
struct CollectData;

/// The screen for finding friends. Friends from the messenger can be added or invited, and other people can be found
/// by their nickname. If the screen is opened from a collection, the player asks friends for things for this
/// collection instead.
class UIFriendAdd : public UIBase {
 public:
  static constexpr int screenState = inFront::friendSearch;
  enum Tab { messenger, nickname, collection };
  /// The texts that can be shown instead of search results.
  enum SearchHint { howToSearch = 0, tooShort = 1, notFound = 2 };

  /// `collectionNumber` is only used for the tab `collection`.
  static UIFriendAdd* create(int tab, int collectionNumber) { return new UIFriendAdd(tab, collectionNumber); }

  /// Call this when the player has written to the person on the card that was tapped last. Turns the card's button
  /// grey.
  void hideAddBtn();
  /// Call this when the server has refused to make that person a friend. The card's button can be used again.
  void makeAddButtonUsable();
  /// Updates the number of messages that the player can still send today.
  void resetAddFriendCount();

  /// Called when a search is finished.
  void onBtnFind(bool isFound);
  /// Shows a text instead of search results. `hint` is a SearchHint.
  void ClearMessage(int hint);
  /// Call this when a search starts. Removes the message about the last search.
  void onSearchStarted();

  void BackToGamePlay() override;
  void onExit() override;

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  UIFriendAdd(int tab, int collectionNumber);

  void addTab(const std::string& id);
  void addTexts();
  /// Shows the content of the current tab.
  void resetDPList();
  /// Replaces the list with an empty one.
  void ResetScrollView();
  void setDPList();
  void addCard(FriendCard* card);
  /// Shows a picture and a text instead of the list.
  void showEmptyList(const std::string& text);
  void showTextField(bool isShown);

  void onSelectTab();
  void onSelectDP(cUICmdTarget* card);
  void onBtnBonus();
  void onBtnSendFind();

  int tab_;
  const CollectData* const collection_;  // null if the screen wasn't opened from a known collection
  Ptr<UITabControl> tabs_;
  std::vector<std::pair<Ptr<Node>, unsigned>> tabElements_;  // each with one bit for every tab that shows it
  Ptr<Node> emptyPicture_;                                   // shown instead of an empty list
  Ptr<cUITextScroll> list_;
  Ptr<FriendCard> chosenCard_;
  Ptr<Label> balloonText_, messagesLeftLabel_;
};

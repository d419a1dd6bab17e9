#pragma once

#include <array>
#include <optional>
#include <string>

#include "engine/Callback.h"
#include "src/platform/ZMPManager.h"

class Texture;

/// The platform on which the game runs. All calls to Java go through this class. They return at once. If the result
/// is only known later, Java passes it to JNIDrxMgr.
class ZMPManagerAndroid : public ZMPManager {
 public:
  static ZMPManagerAndroid* getInstance();

  // Without Java, these texts are empty.
  /// Returns the version of the game, such as "1.0.12".
  std::string getClientVersion() const;
  std::string getModel() const;
  std::string getAndroidVersion() const;
  std::string getDeviceID() const;
  /// Returns the id under which the device receives messages while the game is closed.
  std::string getGCMRegistrationId() const;
  /// The player's id on the messenger.
  std::string get_3rdPartyId() const;

  // Pages and files
  void openUrl(const std::string& address);
  /// Like openUrl(), but only for the page that the HUD's event button opens. The Java application may show this page
  /// in another way.
  void openCustomUrl(const std::string& address);
  /// Like openUrl(), but only for the notice of an event. `isInGame` tells Java whether to show the page inside the
  /// game.
  void openEventUrl(const std::string& address, bool isInGame);
  /// Adds a new picture to the device's photo album.
  void singleMediaScanner(const std::string& path);
  /// Lets the player choose a photo. `onPicked` is called with the photo, or with null if it can't be read.
  void OpenPhotoAlbum(const Callback<Texture*>& onPicked);
  /// Called when the player has chosen a photo. `path` is its file.
  void SendPhotoAlbum(const std::string& path);

  // The application
  /// Tells Java that the shop is shown and the player can begin.
  void inGameOK();
  void processKill();
  /// Passes a number on to the Java application. At present, nothing in the game calls this.
  bool sendMessage(int message);

  // The account
  void checkPirkoAccount() override;
  void gotoPirkoLogin() override;
  void getPirkofriend() override;
  void isLogout() override;
  void isUnregister() override;
  /// Signs the player out, and opens the messenger's page for deleting the account. Use this if the player has
  /// already asked for the deletion and doesn't want to take that back. Otherwise use unreigster().
  void gotoUnregister();
  /// Warns a guest that the shop can only be opened on this device, and is lost together with it.
  void gotoGuestAlert();
  // Tell Java that the terms of use are shown, and that they are closed
  void showAgreeMent();
  void HideAgreeMent();
  /// Tells Java who plays: the player's member number on the messenger, or the guest id.
  void SetSmartUserID();

  // Text fields. Only one is open at a time.
  /// Opens a field for the player's nickname. JNIDrxMgr::retNickName() gets the text when the player has typed it.
  void OpenKeyBoardNickName();
  /// Opens a field for the name of the friend who recommended the game. JNIDrxMgr::retRecommendName() gets the text.
  void OpenKeyBoardRecommend();
  /// Opens a field that contains the player's current greeting. `onTyped` gets the new one.
  void OpenKeyBoardMyDiary(const Callback<const std::string&>& onTyped);
  /// Opens a field for the nickname of a friend. SendSearchNickname() searches for it.
  void OpenKeyBoardFindFriend();
  void SendSearchNickname();
  /// Opens a field for an entry in a guest book. SendGuestBookMessage() saves it.
  void OpenKeyBoardGuestBook();
  void SendGuestBookMessage();
  /// Opens a field for the number of a coupon. SendCoupon() uses the coupon.
  void OpenKeyBoardCoupon();
  void SendCoupon();
  /// Closes the field. Its text is lost.
  void CloseKeyBoard() override;
  /// Removes the text from the field. The field stays open.
  void clearTextField();
  /// Hides the field and keeps its text until showTextField() is called.
  void hideTextField();
  void showTextField();
  /// Tells the messenger the nickname that was typed.
  void pirkoSetNickName();

  // Messages and posts
  /// Sends a message to a friend. `text` also says to whom: PopupPirkoMsg::encodedMessage() explains its format.
  void SendMessagePIRKO(const std::string& text);
  /// Posts a picture on the player's page. `picture` is its path.
  void SendPostPirkoStory(const std::string& picture);
  /// Does nothing, because the game itself tells the player when no more posts are possible.
  void SendAlertPirkoStory() {}
  void sendServerCouponNum(const std::string& number);

  // Purchases with real money
  /// Begins a purchase: requests a payment key from the game server. With this key, the product is then requested
  /// from the store. `onEnded` is called with the result, unless the player starts another purchase before that.
  void reqBuyCashItem(const std::string& product, void (*onEnded)(bool isPaid));
  /// Whether the game is still waiting for a payment key from the game server.
  bool isPaymentKeyAwaited() const;
  /// Called when the game server has sent the payment key. If the server has refused, `key` is empty.
  void reqBuyCashItemStep2(const std::string& key);
  enum PurchaseResult { bought = 0, cancelled = 1, failed = 2 };
  using StoreReply = std::array<std::string, 5>;
  /// Called when the store replies. This may happen late, more than once, or never. `result` is a PurchaseResult. The
  /// third text of `reply` is the payment key. If it is empty, the reply is about the last purchase.
  void recvBuyItemAndroid(int result, const StoreReply& reply);

 private:
  void endPurchase(bool isPaid);

  std::string productId_;                 // the product that the player has chosen last
  std::optional<int> keyRequestSession_;  // the Session::number when a key was requested; nullopt if it has arrived
  std::string paymentKey_;                // the key of the payment whose result the player awaits
  void (*onPurchaseEnded_)(bool isPaid) = nullptr;
  Callback<Texture*> onPhotoPicked_;
};

inline ZMPManagerAndroid& platform() { return *ZMPManagerAndroid::getInstance(); }

#pragma once

#include <array>
#include <optional>
#include <string>

#include "engine/Callback.h"
#include "src/platform/ZMPManager.h"

class Texture;

/// The platform on which the game runs. All calls to Java go through this class. They return at once; if Java has
/// something to reply later, it calls JNIDrxMgr.
class ZMPManagerAndroid : public ZMPManager {
 public:
  static ZMPManagerAndroid* getInstance();

  /// These texts are empty if the game runs without Java.
  std::string getClientVersion() const;
  std::string getModel() const;
  std::string getAndroidVersion() const;
  std::string getDeviceID() const;
  std::string getGCMRegistrationId() const;
  /// The player's id on the messenger.
  std::string get_3rdPartyId() const;

  // Pages and files
  /// Opens a web page.
  void openUrl(const std::string& address);
  /// Like openUrl(), but for the event button of the main menu, whose link the server sends.
  void openCustomUrl(const std::string& address);
  /// Like openUrl(), but for the notice of an event. `isInGame` is only passed on to Java: whether the page belongs
  /// inside the game.
  void openEventUrl(const std::string& address, bool isInGame);
  /// Adds a new picture to the device's photo album.
  void singleMediaScanner(const std::string& path);
  /// Lets the player choose a photo. `onPicked` receives it, or null if it can't be read.
  void OpenPhotoAlbum(const Callback<Texture*>& onPicked);
  /// Called when the player has chosen a photo.
  void SendPhotoAlbum(const std::string& path);

  // The application
  /// Call this when the shop is ready to be played.
  void inGameOK();
  /// Ends the application.
  void processKill();
  /// Passes a number on to the Java application. The game itself doesn't use this.
  bool sendMessage(int message);

  // The account
  void checkPirkoAccount() override;
  void gotoPirkoLogin() override;
  void getPirkofriend() override;
  void isLogout() override;
  void isUnregister() override;
  /// Signs the player out, and opens the messenger's page on which the account can be given up.
  void gotoUnregister();
  /// Warns a guest that the shop can only be opened on this device, and is lost together with it.
  void gotoGuestAlert();
  // The terms of use
  void showAgreeMent();
  void HideAgreeMent();
  /// Tells the Java application the player's user id.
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
  /// Removes the text. The field stays open.
  void clearTextField();
  /// Hides the field and keeps its text until showTextField() is called.
  void hideTextField();
  void showTextField();
  /// Tells the messenger the nickname that was typed.
  void pirkoSetNickName();

  // Messages and posts
  /// Sends a message to a friend.
  void SendMessagePIRKO(const std::string& text);
  /// Posts a picture on the player's page. `picture` is its path.
  void SendPostPirkoStory(const std::string& picture);
  /// Does nothing, because the messenger itself tells the player when posting isn't possible.
  void SendAlertPirkoStory() {}
  /// Sends the number of a coupon to the game server.
  void sendServerCouponNum(const std::string& number);

  // Purchases: the game server sends a key, and with this key the store is asked for the product. `onEnded` is
  // called once with the result, unless the player has started another purchase by then.
  void reqBuyCashItem(const std::string& product, void (*onEnded)(bool isPaid));
  /// Whether the game server hasn't replied to the last request for a key yet.
  bool isPaymentKeyAwaited() const;
  /// Continues when the game server has replied. An empty key means that it has refused.
  void reqBuyCashItemStep2(const std::string& key);
  enum PurchaseResult { bought = 0, cancelled = 1, failed = 2 };
  using StoreAnswer = std::array<std::string, 5>;
  /// Called when the store replies. That may happen late, more than once, or never. The third text of `answer` is the
  /// key; if it is empty, the reply is about the last purchase.
  void recvBuyItemAndroid(int result, const StoreAnswer& answer);

 private:
  void endPurchase(bool isPaid);

  std::string productId_;
  std::optional<int> keyRequestSession_;  // the session in which a key was requested
  std::string paymentKey_;                // of the purchase whose result the player is waiting for
  void (*onPurchaseEnded_)(bool isPaid) = nullptr;
  Callback<Texture*> onPhotoPicked_;
};

inline ZMPManagerAndroid& platform() { return *ZMPManagerAndroid::getInstance(); }

#pragma once

#include <array>
#include <optional>
#include <string>

#include "engine/Callback.h"
#include "src/platform/ZMPManager.h"

class Texture;

/// The platform the game runs on: every call to the Java side goes through here. The calls return at once; what Java
/// has to say comes back through JNIDrxMgr.
class ZMPManagerAndroid : public ZMPManager {
 public:
  static ZMPManagerAndroid* getInstance();

  /// Empty without a Java side.
  std::string getClientVersion() const;
  std::string getModel() const;
  std::string getAndroidVersion() const;
  std::string getDeviceID() const;
  std::string getGCMRegistrationId() const;
  /// How the messenger knows the player.
  std::string get_3rdPartyId() const;

  // Pages and files
  void openUrl(const std::string& address);
  void openCustomUrl(const std::string& address);
  void openEventUrl(const std::string& address, bool flag);
  void singleMediaScanner(const std::string& path);
  /// `picked` gets the photo; null when it can't be read.
  void OpenPhotoAlbum(const Callback<Texture*>& picked);
  void SendPhotoAlbum(const std::string& path);

  // The application
  /// Play is ready.
  void inGameOK();
  void processKill();
  bool sendMessage(int message);

  // The account
  void checkPirkoAccount() override;
  void gotoPirkoLogin() override;
  void getPirkofriend() override;
  void isLogout() override;
  void isUnregister() override;
  void gotoUnregister();
  void gotoGuestAlert();
  void showAgreeMent();
  void HideAgreeMent();
  void SetSmartUserID();

  // Typing: these open a field, and what is typed comes back when the player is done
  void OpenKeyBoardNickName();
  void OpenKeyBoardRecommend();
  /// Begins with the greeting he has.
  void OpenKeyBoardMyDiary(const Callback<const std::string&>& typed);
  // ... and these one whose text is asked for with Send
  void OpenKeyBoardFindFriend();
  void SendSearchNickname();
  void OpenKeyBoardGuestBook();
  void SendGuestBookMessage();
  void OpenKeyBoardCoupon();
  void SendCoupon();
  void CloseKeyBoard() override;
  void clearTextField();
  void hideTextField();
  void showTextField();
  /// Tells the messenger the nickname that was typed.
  void pirkoSetNickName();

  // Messages and posts
  void SendMessagePIRKO(const std::string& text);
  void SendPostPirkoStory(const std::string& picture);
  /// The messenger has its own way of saying that nothing can be posted now.
  void SendAlertPirkoStory() {}
  void sendServerCouponNum(const std::string& number);

  // Buying: the game server gives a key for the purchase, with which the store is asked. `whenOver` is called once,
  // whatever comes of it, unless the player has begun another purchase by then.
  void reqBuyCashItem(const std::string& product, void (*whenOver)(bool isPaid));
  bool isPaymentKeyAwaited() const;
  /// Without a key the server has refused.
  void reqBuyCashItemStep2(const std::string& key);
  enum PurchaseResult { bought = 0, cancelled = 1, failed = 2 };
  using StoreAnswer = std::array<std::string, 5>;
  /// The store may answer late, twice or never. Its third text is the key; without one it is about the last purchase.
  void recvBuyItemAndroid(int result, const StoreAnswer& answer);

 private:
  void endPurchase(bool isPaid);

  std::string productId_;
  std::optional<int> keyAwaitedIn_;  // the session
  std::string paymentKey_;           // of the one that the player waits for
  void (*purchaseOver_)(bool isPaid) = nullptr;
  Callback<Texture*> photoPicked_;
};

inline ZMPManagerAndroid& platform() { return *ZMPManagerAndroid::getInstance(); }

package com.zupzup.VANTORELLE;

import java.io.IOException;
import java.lang.ProcessBuilder.Redirect;
import java.nio.file.Path;
import java.util.UUID;
import java.util.function.Consumer;

/**
 * The functions of the platform that the native library calls, implemented for a desktop. The library finds these
 * methods by their names. Most of them return a boolean that has no meaning. The native methods below pass the
 * answers to the library, which handles most of them in the next frame.
 */
public final class JNIDrxMgr {
    private static final String YES = "예";
    private static final String NO = "아니오";
    private static final String SAMPLE = "견본";
    private static final String OWN_PHOTO = "내 사진";
    private static final String CANCEL = "취소";
    private static final int LONGEST_NAME = 6;
    /** The library's code for a name that isn't allowed. */
    private static final int UNFIT_NAME = 2;
    private static final int LONGEST_TEXT = 100;
    private static final int LONGEST_PATH = 4096;

    private static JNIDrxMgr bridge;
    private static Messenger messenger;
    private static PhotoAlbum album;
    private static Store store;
    private static String samplePhoto;
    private static boolean isWatched;
    private static final TextField FIELD = new TextField();

    private JNIDrxMgr() {}

    /**
     * Has to be called after NativeGame.prepare() and before the first frame. The library then reads who has played
     * on this device before.
     */
    static void start(Device device, boolean inWindow, Path resources, String photos) {
        messenger = new Messenger(device.root().resolve("messenger.properties"), photos);
        album = new PhotoAlbum(device.storage());
        samplePhoto = resources.resolve("photos/sample.png").toString();
        isWatched = inWindow;
        bridge = new JNIDrxMgr();
        store = new Store(
                device.root().resolve("store.properties"),
                new PriceList(resources.resolve("patch_new/Plist/Cash.plist")),
                (question, answer) -> confirm(question, YES, answer),
                (order, product, key) ->
                        bridge.JNI_purchaseResult(order.isEmpty() ? 1 : 0, order, product, key, "desktop", ""));
        bridge.JNI_init();
        bridge.JNI_setupPirko();
    }

    private static boolean done(Runnable action) {
        action.run();
        return true;
    }

    private static boolean log(String what) {
        return done(() -> System.out.println("platform: " + what));
    }

    // The device

    static String getModel() {
        return "Desktop";
    }

    static String getAndroidVersion() {
        return System.getProperty("os.version");
    }

    static String getClientVersion() {
        return "1.0.0";
    }

    static String getDeviceID() {
        return messenger.device();
    }

    static String getGCMRegistrationId() {
        return "desktop";
    }

    static boolean inGameOK() {
        store.resume();
        return log("the shop is open");
    }

    static boolean closeApplication() {
        return done(bridge::JNI_exit);
    }

    // The account

    static String getPirkoPartyId() {
        return messenger.number();
    }

    static boolean checkPirkoAccount() {
        if (messenger.isSignedIn()) {
            handOverTokens(); // a game that has lost its settings has no tokens
            bridge.JNI_pirkoAccountSuccess(
                    messenger.name(), messenger.number(), album.photoOf(messenger.number()), "friends");
        } else {
            bridge.JNI_pirkoAccountFail(0);
        }
        return true;
    }

    static boolean gotoPirkoLogin() {
        messenger.signIn(true);
        bridge.JNI_pirkoGotoPirkoLoginRet(
                messenger.name(), messenger.number(), album.photoOf(messenger.number()), "friends");
        handOverTokens();
        bridge.JNI_saveMainKey(UUID.randomUUID().toString().replace("-", ""));
        return true;
    }

    private static void handOverTokens() {
        bridge.JNI_pirkoAccessTokenSet(UUID.randomUUID().toString(), UUID.randomUUID().toString());
    }

    static boolean getPirkofriend() {
        bridge.JNI_pirkoFriendListInit();
        for (Messenger.Friend friend : messenger.friends()) {
            String photo = messenger.photoOf(friend);
            if (friend.isPlaying()) {
                bridge.JNI_pirkoAddGameFriendList(friend.name(), friend.number(), photo, "false");
            } else {
                bridge.JNI_pirkoAddGeneralFriendList(friend.name(), friend.number(), photo, "false");
            }
        }
        bridge.JNI_pirkoFriendListComplete();
        return true;
    }

    static boolean isLogout() {
        messenger.signIn(false);
        bridge.JNI_LogoutComplete();
        bridge.JNI_removeKey(); // the game goes back to the title
        return true;
    }

    static boolean isUnregister() {
        confirm("정말 탈퇴할까요?", NO, isSure -> {
            if (isSure) {
                messenger.signIn(false);
                bridge.JNI_UnregisterComplete();
            }
        });
        return true;
    }

    static boolean gotoUnregister() {
        messenger.signIn(false);
        return log("the page for giving up the account");
    }

    static boolean gotoGuestAlert() {
        return log("a guest's shop stays on this device");
    }

    static boolean SetSmartUserID(String userId) {
        return log("playing as " + userId);
    }

    /** Does nothing, because the game shows the terms itself. */
    static boolean showAgreeMent() {
        return true;
    }

    static boolean HideAgreeMent() {
        return true;
    }

    // Typing

    static boolean OpenKeyBoardNickName() {
        return done(() -> askForNickname(messenger.name()));
    }

    private static void askForNickname(String text) {
        FIELD.ask("캐릭터 이름 (2~6자)", text, LONGEST_NAME, name -> {
            if (name.matches("[\\p{L}\\p{N}]{2,6}")) {
                bridge.JNI_retNickName(name);
            } else {
                bridge.JNI_retNickNameEx(UNFIT_NAME);
                askForNickname(name);
            }
        });
    }

    /** Does nothing, because no name is taken here. */
    static boolean pirkoSetNickName() {
        return true;
    }

    static boolean OpenKeyBoardRecommend() {
        return done(() -> FIELD.ask("추천인의 캐릭터 이름", "", LONGEST_TEXT, bridge::JNI_retRecommendName));
    }

    static boolean OpenKeyBoardMyDiary(String current) {
        return done(() -> FIELD.ask("인사말", current, LONGEST_TEXT, bridge::JNI_retMyDiaryMent));
    }

    static boolean OpenKeyBoardFindFriend() {
        return done(() -> FIELD.stay("친구의 캐릭터 이름", LONGEST_TEXT, bridge::JNI_searchNickName));
    }

    static boolean SendSearchNickname() {
        return done(() -> bridge.JNI_searchNickName(FIELD.text()));
    }

    static boolean OpenKeyBoardGuestBook() {
        return done(() -> FIELD.stay("방명록", LONGEST_TEXT));
    }

    static boolean SendGuestBookMessage() {
        return done(() -> bridge.JNI_retGuestBookMessage(FIELD.text()));
    }

    static boolean OpenKeyBoardCoupon() {
        return done(() -> FIELD.stay("쿠폰 번호", LONGEST_TEXT));
    }

    static boolean SendCouponNumJNI() {
        return done(() -> bridge.JNI_retCouponNum(FIELD.text()));
    }

    static boolean CloseKeyBoard() {
        return done(FIELD::close);
    }

    static boolean clearTextField() {
        return done(FIELD::clear);
    }

    static boolean hideTextField() {
        return done(FIELD::hide);
    }

    static boolean showTextField() {
        return done(FIELD::show);
    }

    // Messages, pages and pictures

    /**
     * The text has seven fields, separated by "*": unused, purpose, kind of friend, unused, friend, collection,
     * message.
     */
    static boolean SendMessagePIRKO(String text) {
        String[] fields = text.split("\\*", 7);
        if (fields.length < 7) {
            bridge.JNI_sendMessageError();
            return false;
        }
        log("a message: " + fields[6]);
        bridge.JNI_sendMessageComplete(fields[1], fields[2], fields[5]);
        return true;
    }

    static boolean SendPostPirkoStory(String picture) {
        return log("posted " + picture);
    }

    static boolean singleMediaScanner(String picture) {
        return log("in the album: " + album.onDevice(picture));
    }

    /**
     * Only opens web pages. The address comes from a server, and with other kinds of addresses the desktop could
     * start any program.
     */
    static boolean openUrl(String address) {
        if (!address.matches("(?i)https?://.+")) {
            return log("not opened, no page of the web: " + address);
        }
        if (isWatched) {
            try {
                new ProcessBuilder("xdg-open", address)
                        .redirectOutput(Redirect.DISCARD)
                        .redirectError(Redirect.DISCARD)
                        .start();
            } catch (IOException noBrowser) {
                // There is no browser. The log line below is all that the player gets.
            }
        }
        return log("the page " + address);
    }

    static boolean openCustomUrl(String address) {
        return openUrl(address);
    }

    boolean openEventUrl(String address, boolean flag) {
        return openUrl(address);
    }

    boolean sendMessage(int message) {
        return log("message " + message);
    }

    static boolean OpenPhotoAlbumJNI() {
        return done(() -> askForPhoto("어떤 사진으로 할까요?"));
    }

    private static void askForPhoto(String question) {
        NativeGame.Typed chosen = way -> {
            if (way.equals(SAMPLE)) {
                pickPhoto(samplePhoto);
            } else if (way.equals(OWN_PHOTO)) {
                FIELD.ask("사진 파일의 경로", "", LONGEST_PATH, JNIDrxMgr::pickPhoto);
            }
        };
        FIELD.choose(question, SAMPLE, chosen, SAMPLE, OWN_PHOTO, CANCEL);
    }

    private static void pickPhoto(String path) {
        if (path.isEmpty()) {
            return;
        }
        String photo = album.pick(path);
        if (photo.isEmpty()) {
            askForPhoto("열 수 없는 사진이에요.");
        } else {
            bridge.JNI_retSavePhoto(photo);
        }
    }

    private static void confirm(String question, String usual, Consumer<Boolean> answer) {
        FIELD.choose(question, usual, text -> answer.accept(text.equals(YES)), YES, NO);
    }

    // The store

    static boolean buyCashItemInGoogleStore(String product, String key) {
        return done(() -> store.buy(product, key));
    }

    // Answers for the library

    native void JNI_init();

    native void JNI_exit();

    native boolean JNI_setupPirko();

    native void JNI_pirkoAuthSuccess();

    native void JNI_pirkoAccountSuccess(String name, String number, String picture, String friendListMarker);

    native void JNI_pirkoAccountFail(int code);

    native void JNI_pirkoGotoPirkoLoginRet(String name, String number, String picture, String friendListMarker);

    native void JNI_pirkoGotoPirkoLoginFail();

    native void JNI_pirkoAccessTokenSet(String access, String refresh);

    native void JNI_LogoutComplete();

    native void JNI_UnregisterComplete();

    native void JNI_afterPrc(int what);

    native long JNI_getMemberNo();

    native String JNI_getGameId();

    native void JNI_pirkoFriendListInit();

    native void JNI_pirkoAddGeneralFriendList(String name, String number, String picture, String isBlocked);

    native void JNI_pirkoAddGameFriendList(String name, String number, String picture, String isBlocked);

    native void JNI_pirkoFriendListComplete();

    native void JNI_friendInit(int what);

    native void JNI_sendMessageComplete(String code, String kind, String id);

    native void JNI_sendMessageError();

    native void JNI_pirkoAccept(long inviter);

    native void JNI_retNickName(String name);

    native void JNI_retNickNameEx(int code);

    native void JNI_retRecommendName(String name);

    native void JNI_retMyDiaryMent(String text);

    native void JNI_searchNickName(String name);

    native void JNI_retCouponNum(String number);

    native void JNI_retGuestBookMessage(String text);

    /**
     * `path` has to be the one from PhotoAlbum.pick(). The game would show a photo from any path, but it always sends
     * the one that PhotoAlbum has saved.
     */
    native void JNI_retSavePhoto(String path);

    native void JNI_saveMainKey(String key);

    native void JNI_setNextKey(String key);

    native void JNI_removeKey();

    native String JNI_getDeviceId();

    native String JNI_getSignature();

    native int JNI_getStep();

    native void JNI_setStep(int step);

    native int JNI_getIsMember();

    /**
     * Tells the game how a purchase has ended. `result` is 0 for bought, 1 for cancelled and 2 for failed.
     * `paymentKey` has to be the key from buyCashItemInGoogleStore(), or empty for the last purchase. With any other
     * key, the server never learns of the payment. The other texts are sent to the server unchanged. A purchase that
     * was cancelled or has failed can still be reported as bought later, with the same key. Purchases that were
     * bought should be reported again whenever the shop opens, because the game may have been killed before it saved
     * them. The game ignores those that it already knows.
     */
    native void JNI_purchaseResult(
        int result, String order, String product, String paymentKey, String store, String more);
}

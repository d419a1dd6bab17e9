package com.zupzup.VANTORELLE;

import java.nio.file.Path;
import java.util.List;
import java.util.UUID;

/**
 * Replaces the phone's messenger. The player has an account there, and some friends. The account is kept in a small
 * file, which can be edited to play as somebody else.
 */
final class Messenger {
    record Friend(String name, String number, boolean isPlaying) {}

    /** The friends who play are also neighbours on the sandbox's game server. */
    private static final List<Friend> FRIENDS = List.of(
            new Friend("민지헤어", "2001", true),
            new Friend("바버준", "2002", true),
            new Friend("살롱드소라", "2003", true),
            new Friend("네일요정하나", "2033", true),
            new Friend("윤서", "3001", false),
            new Friend("지훈", "3002", false),
            new Friend("하은", "3003", false),
            new Friend("서연", "3004", false),
            new Friend("민재", "3005", false),
            new Friend("예린", "3006", false),
            new Friend("도현", "3007", false),
            new Friend("수아", "3008", false),
            new Friend("건우", "3009", false),
            new Friend("채원", "3010", false));

    private final String photos;
    private final KeptValues values;

    /**
     * `photos` is the web address of the users' photos. If the file doesn't exist yet, it is created, with an account
     * that isn't signed in.
     */
    Messenger(Path file, String photos) {
        this.photos = photos;
        values = new KeptValues(file);
        values.setProperty("device", UUID.randomUUID().toString());
        values.setProperty("name", "단비");
        values.setProperty("number", "4001");
        values.setProperty("isSignedIn", "false");
        if (!values.load()) {
            values.save();
        }
    }

    String device() {
        return values.getProperty("device");
    }

    String name() {
        return values.getProperty("name");
    }

    String number() {
        return values.getProperty("number");
    }

    List<Friend> friends() {
        return FRIENDS;
    }

    String photoOf(Friend friend) {
        return photos + "/" + friend.number() + ".png";
    }

    boolean isSignedIn() {
        return Boolean.parseBoolean(values.getProperty("isSignedIn"));
    }

    void signIn(boolean in) {
        values.setProperty("isSignedIn", Boolean.toString(in));
        values.save();
    }
}

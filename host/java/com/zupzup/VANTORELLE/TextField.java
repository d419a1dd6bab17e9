package com.zupzup.VANTORELLE;

import java.util.function.Consumer;

/** The one field in which the player types. */
final class TextField {
    /** Opens the field with a text in it. Null while nothing is to be typed. */
    private Consumer<String> opener;
    /** What stands in the field while it is hidden, otherwise null. */
    private String hidden;

    /** `answer` gets the text when the player presses Enter or touches something else. */
    void ask(String title, String text, int longest, NativeGame.Typed answer) {
        open(text, from -> NativeGame.openTextEntry(title, from, longest, false, once(answer)));
    }

    /** The player chooses one of these buttons; Enter stands for the usual one. */
    void choose(String title, String usual, NativeGame.Typed answer, String... choices) {
        open(usual, from -> NativeGame.openChoice(title, usual, choices, once(answer)));
    }

    /** Stays open until it is closed. */
    void stay(String title, int longest) {
        stay(title, longest, text -> {});
    }

    /** The same, but Enter says what has been typed so far. */
    void stay(String title, int longest, NativeGame.Typed entered) {
        open("", from -> NativeGame.openTextEntry(title, from, longest, true, text -> {
            opener.accept(text);
            entered.typed(text);
        }));
    }

    private void open(String text, Consumer<String> newOpener) {
        opener = newOpener;
        hidden = null;
        opener.accept(text);
    }

    /** What has been answered is not shown again. The answer itself may ask the next question. */
    private NativeGame.Typed once(NativeGame.Typed answer) {
        return text -> {
            opener = null;
            answer.typed(text);
        };
    }

    String text() {
        return hidden == null ? NativeGame.typedText() : hidden;
    }

    void clear() {
        if (hidden != null) {
            hidden = "";
        } else if (opener != null) {
            opener.accept("");
        }
    }

    void hide() {
        if (opener != null) {
            hidden = text();
            NativeGame.closeTextEntry();
        }
    }

    void show() {
        if (hidden != null) {
            open(hidden, opener);
        }
    }

    void close() {
        opener = null;
        hidden = null;
        NativeGame.closeTextEntry();
    }
}

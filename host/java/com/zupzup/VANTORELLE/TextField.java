package com.zupzup.VANTORELLE;

import java.util.function.Consumer;

/** The field in which the player types. There is only one. */
final class TextField {
    /** Opens the field with the given text. Null if there is nothing to type. */
    private Consumer<String> opener;
    /** The text of the field while it is hidden, otherwise null. */
    private String hidden;

    /** `answer` gets the text when the player presses Enter or touches something else. */
    void ask(String title, String text, int longest, NativeGame.Typed answer) {
        open(text, from -> NativeGame.openTextEntry(title, from, longest, false, once(answer)));
    }

    /** Shows a button for each choice. Enter chooses `usual`. */
    void choose(String title, String usual, NativeGame.Typed answer, String... choices) {
        open(usual, from -> NativeGame.openChoice(title, usual, choices, once(answer)));
    }

    /** Opens a field that stays open until close() is called. */
    void stay(String title, int longest) {
        stay(title, longest, text -> {});
    }

    /** The same, but Enter passes the current text to `entered`. */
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

    /** Forgets the field, so that it isn't opened again. This comes first, because `answer` may open the next one. */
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

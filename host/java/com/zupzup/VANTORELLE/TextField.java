package com.zupzup.VANTORELLE;

import java.util.function.Consumer;

/** The one field in which the player types. */
final class TextField {
    /** Opens the field with a text in it. Null while nothing is to be typed. */
    private Consumer<String> opener;
    private String hidden = "";

    /** `answer` gets the text when the player presses Enter or touches something else. */
    void ask(String title, String text, NativeGame.Typed answer) {
        open(text, from -> NativeGame.openTextEntry(title, from, false, answer));
    }

    /** The same, but only Enter counts. */
    void insist(String title, String text, NativeGame.Typed answer) {
        open(text, from -> NativeGame.openTextEntry(title, from, true, answer));
    }

    /** Stays open until it is closed. */
    void stay(String title) {
        insist(title, "", text -> opener.accept(text));
    }

    private void open(String text, Consumer<String> newOpener) {
        opener = newOpener;
        opener.accept(text);
    }

    String text() {
        return NativeGame.typedText();
    }

    void clear() {
        if (opener != null) {
            opener.accept("");
        }
    }

    void hide() {
        hidden = text();
        NativeGame.closeTextEntry();
    }

    void show() {
        if (opener != null) {
            opener.accept(hidden);
        }
    }

    void close() {
        opener = null;
        NativeGame.closeTextEntry();
    }
}

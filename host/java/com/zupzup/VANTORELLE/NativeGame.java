package com.zupzup.VANTORELLE;

import java.nio.file.Path;

/** The functions of the game's native library for the application that runs it. */
final class NativeGame {
    private NativeGame() {}

    static void load(Path library) {
        System.load(library.toAbsolutePath().toString());
    }

    /** Sets an option, such as a path or a server's address. Has to be called before prepare(). */
    static native void configure(String name, String value);

    /**
     * Has to be called after configure() and before all other functions of the library, including those of JNIDrxMgr.
     * From then on, the library can read its files.
     */
    static native void prepare();

    /**
     * Has to be called when a surface is ready; the size is in pixels. The first call launches the game. Later calls
     * mean that the old surface was lost.
     */
    static native void surfaceCreated(int width, int height);

    /** Receives the text that the player has typed or chosen. */
    interface Typed {
        void typed(String text);
    }

    /**
     * Shows a field in which the player can type up to `longest` characters. Enter finishes the entry. If
     * `staysOpenOnTouch` is false, a touch outside of the field does so, too.
     */
    static native void openTextEntry(String title, String text, int longest, boolean staysOpenOnTouch, Typed answer);

    /** Shows a button for each choice. Enter chooses `usual`. */
    static native void openChoice(String title, String usual, String[] choices, Typed answer);

    /** The current text in the open field. */
    static native String typedText();

    static native void closeTextEntry();

    /** Runs one frame. Returns false when the game has ended. */
    static native boolean frame();

    /** Ends the library and returns the exit status for the process. */
    static native int finish();
}

package com.zupzup.VANTORELLE;

import java.nio.file.Path;

/** The game's native library, as the owner of its surface sees it. */
final class NativeGame {
    private NativeGame() {}

    static void load(Path library) {
        System.load(library.toAbsolutePath().toString());
    }

    /** First of all: where things are and how to play. */
    static native void configure(String name, String value);

    /** Once all is configured, and before anything else of the library: from here on it knows its files. */
    static native void prepare();

    /** The first surface launches the game, a later one means that the old one was lost. */
    static native void surfaceCreated(int width, int height);

    /** Gets what the player has typed. */
    interface Typed {
        void typed(String text);
    }

    /**
     * Shows the line in which the player types, so many characters at most. He is done with Enter, or else as soon as
     * he touches anything.
     */
    static native void openTextEntry(String title, String text, int longest, boolean outlastsTouches, Typed answer);

    /** Shows a button for each choice instead. Enter answers what is usual. */
    static native void openChoice(String title, String usual, String[] choices, Typed answer);

    /** What stands in the open line now. */
    static native String typedText();

    static native void closeTextEntry();

    /** Plays one frame. False when the game has ended. */
    static native boolean frame();

    /** Stops what is still running and answers the exit status. */
    static native int finish();
}

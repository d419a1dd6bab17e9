package com.zupzup.VANTORELLE;

import java.io.IOException;
import java.io.UncheckedIOException;
import java.nio.file.Files;
import java.nio.file.Path;
import java.util.List;

final class Options {
    static final String HELP = """
            --tour FILE      play this tour instead of waiting for a player, unseen
            --pictures DIR   where the tour's pictures go
            --window         show the tour in a window
            --fresh          start with an empty device, which is gone with its player when the game ends
            --level N        with what a new player would have at that level, from 1 to 60
            --wording W      how the game server answers: plain, or no more than it has promised, with
                             all numbers as texts or as doubles""";

    String tour = "";
    String pictures = "";
    boolean window;
    boolean fresh;
    /** True if a tour is played only because there is no display. */
    boolean hasNoDisplay;
    int level = 1;
    String wording = "plain";

    static Options parse(String[] arguments) {
        Options options = new Options();
        for (int i = 0; i < arguments.length; i++) {
            switch (arguments[i]) {
                case "--tour" -> options.tour = path(arguments, ++i);
                case "--pictures" -> options.pictures = path(arguments, ++i);
                case "--window" -> options.window = true;
                case "--fresh" -> options.fresh = true;
                case "--level" -> options.level = level(arguments, ++i);
                case "--wording" -> options.wording = wording(arguments, ++i);
                default -> throw new IllegalArgumentException("unknown option " + arguments[i]);
            }
        }
        if (options.tour.isEmpty()) {
            options.chooseWindowOrTour();
        }
        if (options.pictures.isEmpty() && !options.tour.isEmpty()) {
            options.pictures = newFolder();
        }
        return options;
    }

    /** Creates a new folder, so that no other user can have prepared its content. */
    private static String newFolder() {
        try {
            return Files.createTempDirectory("prismelle-pictures").toString();
        } catch (IOException e) {
            throw new UncheckedIOException(e);
        }
    }

    /** If there is a display, opens a window for the player. Otherwise plays a tour, whose pictures show the game. */
    private void chooseWindowOrTour() {
        if (window || isSet("DISPLAY") || isSet("WAYLAND_DISPLAY")) {
            window = true;
            return;
        }
        tour = System.getProperty("prismelle.tour");
        fresh = true;
        hasNoDisplay = true;
    }

    /** An empty variable counts as a missing one. */
    static boolean isSet(String variable) {
        String value = System.getenv(variable);
        return value != null && !value.isEmpty();
    }

    private static int level(String[] arguments, int at) {
        int level = at < arguments.length && arguments[at].matches("\\d{1,2}") ? Integer.parseInt(arguments[at]) : 0;
        if (level < 1 || level > 60) {
            throw new IllegalArgumentException(arguments[at - 1] + " needs a number from 1 to 60");
        }
        return level;
    }

    private static String wording(String[] arguments, int at) {
        if (at == arguments.length || !List.of("plain", "texts", "doubles").contains(arguments[at])) {
            throw new IllegalArgumentException(arguments[at - 1] + " needs plain, texts or doubles");
        }
        return arguments[at];
    }

    private static String path(String[] arguments, int at) {
        if (at == arguments.length) {
            throw new IllegalArgumentException(arguments[at - 1] + " needs a path");
        }
        return Path.of(arguments[at]).toAbsolutePath().toString();
    }
}

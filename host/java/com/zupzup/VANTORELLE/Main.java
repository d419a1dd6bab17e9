package com.zupzup.VANTORELLE;

import java.io.File;
import java.io.IOException;
import java.lang.ProcessBuilder.Redirect;
import java.nio.file.Files;
import java.nio.file.Path;
import java.util.List;

/** Runs the game on a desktop: loads the library, gives it a surface, and calls frame() until the game has ended. */
public final class Main {
    private static final int WIDTH = 960;
    private static final int HEIGHT = 640;
    /** The path of the log file. If it is empty, the log goes to the terminal. */
    private static final String LOG = System.getProperty("prismelle.log", "");

    public static void main(String[] arguments) throws IOException {
        if (List.of(arguments).contains("--help")) {
            System.out.println(Options.HELP);
            return;
        }
        Options options;
        try {
            options = Options.parse(arguments);
        } catch (IllegalArgumentException mistake) {
            System.err.println(mistake.getMessage() + "\n\n" + Options.HELP);
            System.exit(2);
            return;
        }
        if (options.hasNoDisplay) {
            System.out.println("There is no display: a tour plays unseen for half a minute.");
        }
        Interruption interruption = Interruption.watch();
        int status = 1;
        try {
            status = start(options, interruption);
            System.out.print(outcome(options, status));
        } catch (Device.InUse taken) {
            System.err.println("The game is open already.");
        } finally {
            interruption.gameHasEnded();
        }
        System.exit(status);
    }

    private static int start(Options options, Interruption interruption) throws IOException {
        Path build = Path.of(System.getProperty("prismelle.build"));
        try (Device device = options.fresh ? Device.fresh() : Device.saved();
                Sandbox sandbox = new Sandbox(
                        build.resolve("prismelle-sandbox"),
                        build.resolve("resources"),
                        device.players(),
                        options.level,
                        options.wording,
                        newLog())) {
            NativeGame.load(build.resolve("libprismelle.so"));
            sandbox.addresses().forEach(NativeGame::configure);
            NativeGame.configure("log", LOG);
            NativeGame.configure("package", build.resolve("package.zip").toString());
            NativeGame.configure("device", device.storage().toString());
            NativeGame.configure("display", options.window ? "window" : "offscreen");
            NativeGame.configure("tour", options.tour);
            NativeGame.configure("pictures", options.pictures);
            NativeGame.prepare();
            JNIDrxMgr.start(
                    device,
                    options.window,
                    build.resolve("resources"),
                    sandbox.addresses().get("resourceServer") + "/photos");
            return play(interruption);
        }
    }

    /** Deletes the last game's log and begins a new one. */
    private static Redirect newLog() throws IOException {
        if (LOG.isEmpty()) {
            return Redirect.INHERIT;
        }
        Files.deleteIfExists(Path.of(LOG));
        return Redirect.appendTo(new File(LOG));
    }

    private static String outcome(Options options, int status) {
        if (status != 0) {
            String what = options.tour.isEmpty() ? "The game could not be played." : "The tour was not finished.";
            return what + (LOG.isEmpty() ? "\n" : " The reason is in " + LOG + "\n");
        }
        return options.tour.isEmpty() ? "" : "Pictures are in " + options.pictures + "\n";
    }

    private static int play(Interruption interruption) {
        NativeGame.surfaceCreated(WIDTH, HEIGHT);
        while (!interruption.hasCome() && NativeGame.frame()) {
            // frame() itself waits until the next frame is due.
        }
        return NativeGame.finish();
    }
}

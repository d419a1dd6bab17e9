package com.zupzup.VANTORELLE;

import java.io.IOException;
import java.nio.file.Path;

/** Plays the game on a desktop: loads the library, gives it a surface and asks for frames until it says stop. */
public final class Main {
    private static final int WIDTH = 960;
    private static final int HEIGHT = 640;

    public static void main(String[] arguments) throws IOException {
        Options options;
        try {
            options = Options.parse(arguments);
        } catch (IllegalArgumentException mistake) {
            System.err.println(mistake.getMessage() + "\n\n" + Options.HELP);
            System.exit(2);
            return;
        }
        Path build = Path.of(System.getProperty("prismelle.build"));
        Interruption interruption = Interruption.watch();
        int status;
        try (Device device = options.fresh ? Device.fresh() : Device.ofThePlayer();
                Sandbox sandbox = new Sandbox(
                        build.resolve("prismelle-sandbox"), build.resolve("resources"), device.players())) {
            NativeGame.load(build.resolve("libprismelle.so"));
            sandbox.addresses().forEach(NativeGame::configure);
            NativeGame.configure("package", build.resolve("package.zip").toString());
            NativeGame.configure("device", device.storage().toString());
            NativeGame.configure("display", options.window ? "window" : "offscreen");
            NativeGame.configure("tour", options.tour);
            NativeGame.configure("pictures", options.pictures);
            NativeGame.prepare();
            JNIDrxMgr.start(
                    device,
                    build.resolve("content/pictures/package/UI_Resources/guide-hd.png"),
                    sandbox.addresses().get("resourceServer") + "/photos");
            status = play(interruption);
        } finally {
            interruption.gameHasEnded();
        }
        if (!options.tour.isEmpty()) {
            System.out.println(status == 0 ? "Pictures are in " + options.pictures : "The tour was not finished.");
        }
        System.exit(status);
    }

    private static int play(Interruption interruption) {
        NativeGame.surfaceCreated(WIDTH, HEIGHT);
        while (!interruption.hasCome() && NativeGame.frame()) {
            // The library waits for the next frame's time itself.
        }
        return NativeGame.finish();
    }
}

package com.zupzup.VANTORELLE;

import java.io.BufferedReader;
import java.io.IOException;
import java.io.InputStreamReader;
import java.lang.ProcessBuilder.Redirect;
import java.nio.file.Path;
import java.util.LinkedHashMap;
import java.util.Map;

/** The servers for the game, which run on this machine. They end with this process, even if it is killed. */
final class Sandbox implements AutoCloseable {
    private final Process process;
    private final Map<String, String> addresses = new LinkedHashMap<>();

    Sandbox(Path program, Path resources, Path players, int firstLevel, String wording, Redirect log)
            throws IOException {
        process = new ProcessBuilder(
                        program.toString(),
                        resources.toString(),
                        players.toString(),
                        Integer.toString(firstLevel),
                        wording)
                .redirectError(log)
                .start();
        BufferedReader output = new BufferedReader(new InputStreamReader(process.getInputStream()));
        for (String line = output.readLine(); !"ready".equals(line); line = output.readLine()) {
            if (line == null) {
                throw new IOException("the sandbox did not start");
            }
            String[] nameAndAddress = line.split(" ", 2);
            addresses.put(nameAndAddress[0], nameAndAddress[1]);
        }
    }

    /** The key is the name of the option for NativeGame.configure(). */
    Map<String, String> addresses() {
        return addresses;
    }

    /** Waits until the servers have ended, because they use the players' files until then. */
    @Override
    public void close() {
        process.destroy();
        process.onExit().join();
    }
}

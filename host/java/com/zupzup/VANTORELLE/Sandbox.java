package com.zupzup.VANTORELLE;

import java.io.BufferedReader;
import java.io.IOException;
import java.io.InputStreamReader;
import java.lang.ProcessBuilder.Redirect;
import java.nio.file.Path;
import java.util.LinkedHashMap;
import java.util.Map;

/** The servers the game plays against, on this machine. They end with this process, whatever happens to it. */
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

    /** By the name of the build setting they belong to. */
    Map<String, String> addresses() {
        return addresses;
    }

    /** Only when it has ended are the players' files nobody's. */
    @Override
    public void close() {
        process.destroy();
        process.onExit().join();
    }
}

package com.zupzup.VANTORELLE;

import java.io.IOException;
import java.nio.file.Files;
import java.nio.file.Path;
import java.util.Comparator;
import java.util.List;
import java.util.stream.Stream;

/** What stands for the phone's storage, and beside it what the game server knows of its player. */
record Device(Path root, boolean isLent) implements AutoCloseable {
    /** What the player left the last time. */
    static Device ofThePlayer() throws IOException {
        Path data = Options.isSet("XDG_DATA_HOME")
                ? Path.of(System.getenv("XDG_DATA_HOME"))
                : Path.of(System.getProperty("user.home"), ".local", "share");
        return at(data.resolve("prismelle"), false);
    }

    /** An empty one, gone when it is closed. */
    static Device fresh() throws IOException {
        return at(Files.createTempDirectory("prismelle-device"), true);
    }

    private static Device at(Path root, boolean isLent) throws IOException {
        Device device = new Device(root, isLent);
        Files.createDirectories(device.storage());
        return device;
    }

    Path storage() {
        return root.resolve("device");
    }

    Path players() {
        return root.resolve("players");
    }

    @Override
    public void close() throws IOException {
        if (!isLent) {
            return;
        }
        List<Path> all;
        try (Stream<Path> found = Files.walk(root)) {
            all = found.sorted(Comparator.reverseOrder()).toList();
        }
        for (Path path : all) {
            Files.delete(path);
        }
    }
}

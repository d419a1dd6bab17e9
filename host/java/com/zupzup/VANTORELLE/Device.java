package com.zupzup.VANTORELLE;

import java.io.IOException;
import java.nio.channels.FileChannel;
import java.nio.file.DirectoryIteratorException;
import java.nio.file.DirectoryStream;
import java.nio.file.Files;
import java.nio.file.Path;
import java.nio.file.StandardOpenOption;
import java.nio.file.attribute.PosixFilePermissions;
import java.time.Duration;
import java.time.Instant;
import java.util.Comparator;
import java.util.List;
import java.util.stream.Stream;

/** What stands for the phone's storage, and beside it what the game server knows of its player. */
record Device(Path root, boolean isLent, FileChannel lock) implements AutoCloseable {
    private static final String LENT = "prismelle-device";

    /** Another game plays on it: two would lose what the player does in one of them. */
    static final class InUse extends IOException {}

    /** What the player left the last time. */
    static Device ofThePlayer() throws IOException {
        Path data = Options.isSet("XDG_DATA_HOME")
                ? Path.of(System.getenv("XDG_DATA_HOME"))
                : Path.of(System.getenv().getOrDefault("HOME", System.getProperty("user.home")), ".local", "share");
        return at(data.resolve("prismelle"), false);
    }

    /** An empty one, gone when it is closed. */
    static Device fresh() throws IOException {
        removeAbandoned();
        return at(Files.createTempDirectory(LENT), true);
    }

    /** A game that was killed leaves its own behind. What is younger than a day may be about to be locked. */
    private static void removeAbandoned() {
        Path temporary = Path.of(System.getProperty("java.io.tmpdir"));
        Instant yesterday = Instant.now().minus(Duration.ofDays(1));
        try (DirectoryStream<Path> devices = Files.newDirectoryStream(temporary, LENT + "*")) {
            for (Path device : devices) {
                Path lock = device.resolve("lock");
                if (!Files.isWritable(lock) || Files.getLastModifiedTime(lock).toInstant().isAfter(yesterday)) {
                    continue;
                }
                try (FileChannel channel = FileChannel.open(lock, StandardOpenOption.WRITE)) {
                    if (channel.tryLock() != null) {
                        remove(device);
                    }
                }
            }
        } catch (IOException | DirectoryIteratorException stillThere) {
            // The next game tries again.
        }
    }

    private static Device at(Path root, boolean isLent) throws IOException {
        Files.createDirectories(root);
        // The player's account and his shop are in it.
        Files.setPosixFilePermissions(root, PosixFilePermissions.fromString("rwx------"));
        FileChannel lock = FileChannel.open(root.resolve("lock"), StandardOpenOption.CREATE, StandardOpenOption.WRITE);
        if (lock.tryLock() == null) {
            throw new InUse();
        }
        Device device = new Device(root, isLent, lock);
        Files.createDirectories(device.storage());
        // Another copy of this project may have been played since: the list that is served tells what differs.
        Files.deleteIfExists(
                device.storage().resolve("data/data/com.zupzup.VANTORELLE/files/patch/downloadlist.txt"));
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
        lock.close();
        if (isLent) {
            remove(root);
        }
    }

    private static void remove(Path root) throws IOException {
        List<Path> all;
        try (Stream<Path> found = Files.walk(root)) {
            all = found.sorted(Comparator.reverseOrder()).toList();
        }
        for (Path path : all) {
            Files.delete(path);
        }
    }
}

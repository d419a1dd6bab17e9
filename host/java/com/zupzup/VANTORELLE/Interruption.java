package com.zupzup.VANTORELLE;

import java.util.concurrent.CountDownLatch;
import java.util.concurrent.TimeUnit;

/** Handles Ctrl-C and similar signals: the game is told to end, and the process waits some seconds for it. */
final class Interruption {
    private static final int PATIENCE_IN_SECONDS = 10;

    private final CountDownLatch ended = new CountDownLatch(1);
    private volatile boolean come;

    static Interruption watch() {
        Interruption interruption = new Interruption();
        Runtime.getRuntime().addShutdownHook(new Thread(interruption::waitForTheGame));
        return interruption;
    }

    boolean hasCome() {
        return come;
    }

    void gameHasEnded() {
        ended.countDown();
    }

    private void waitForTheGame() {
        come = true;
        try {
            ended.await(PATIENCE_IN_SECONDS, TimeUnit.SECONDS);
        } catch (InterruptedException e) {
            Thread.currentThread().interrupt();
        }
    }
}

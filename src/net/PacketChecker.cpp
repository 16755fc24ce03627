#include "net/PacketChecker.h"

#include "net/NetScreens.h"
#include "net/Packet.h"

void PacketChecker::Check() const {
    if (!pauseState && Packet::IsDisorder(normalTime)) UnlockAll();
}

void PacketChecker::OnPaused(bool paused) {
    pauseState = paused;
    if (!paused) Packet::RefreshLockTime();
}

void PacketChecker::UnlockAll() {
    Packet::UnlockAll();
    Packet::UnlockAllAX();
    Packet::UnlockAllChX();
    NetScreens::Inst().endWaiting();
}

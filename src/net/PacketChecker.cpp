#include "net/PacketChecker.h"

#include "net/NetScreens.h"
#include "net/Packet.h"
#include "runtime/object/Reflect.h"
#include "runtime/object/Stage.h"

COMPONENT(PacketChecker)

Ref<PacketChecker> PacketChecker::Active(SceneObject& object, float limit, Action<> onDisorder) {
    auto checker = object.GetOrAdd<PacketChecker>();
    checker->normalTime = limit;
    checker->onDisorder = std::move(onDisorder);
    return checker;
}

void PacketChecker::UnlockAll() {
    Packet::UnlockAll();
    Packet::UnlockAllAX();
    Packet::UnlockAllChX();
    NetScreens::stopWaiting();
}

void PacketChecker::OnCreated() { Stage::onPaused().Add(Bind(this, &PacketChecker::OnPaused)); }

Routine PacketChecker::Watch() {
    for (;;) {
        if (!pauseState && Packet::IsDisorder(normalTime)) {
            onDisorder();
            UnlockAll();
        }
        co_await Seconds(1);
    }
}

void PacketChecker::OnPaused(bool paused) {
    pauseState = paused;
    if (!paused) Packet::RefreshLockTime();
}

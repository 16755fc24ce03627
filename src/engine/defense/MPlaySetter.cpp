#include "engine/defense/MPlaySetter.h"

#include "engine/core/Instance.h"
#include "engine/defense/DPlayReserveInfo.h"
#include "engine/defense/DefenseManager.h"
#include "engine/defense/bases/DRunToBaseManager.h"
#include "engine/defense/throwing/DThrowCatchManager.h"
#include "engine/defense/throwing/DThrowManager.h"
#include "engine/defense/throwing/DTimeExpectManager.h"
#include "engine/fielders/acts/DActManager.h"

namespace Tavo::Mechanism {
void MPlaySetter::OnDefenderThrow(const EventDefenderThrow& packet) {
    DefenseManager& defense = Instance::DEFENSE_MANAGER();
    if (packet.throwPlayerRole != defense.BallHavePlayer) return defense.ReserveDefensePacket(packet);
    defense.CancelRoundingCatch();
    DPlayer *thrower = defense.holder(), *receiver = defense.GetDPlayer(packet.throwTargetRole);
    if (!thrower || !receiver) return;

    DThrowManager& throwing = defense.THROW_MANAGER();
    if (packet.targetBase == MBaseType::Juggle) {
        throwing.Setup_Juggle(*thrower, *receiver, packet.fThrowStartTime);
        return defense.Juggle_Action();
    }
    if (packet.isRounding) {
        throwing.Setup_Rounding_Network(*thrower, *receiver, packet.motionParameter, packet.fThrowStartTime);
        defense.THROW_CATCH_MANAGER().Setup_Rounding(*receiver, *thrower, throwing.Info.BallStartTime);
        defense.ACT_MANAGER().RoundingReadyAct(throwing.Info.Time, *receiver, *thrower);
    } else {
        defense.TIME_EXPECT_MANAGER().ExpectTime_Simple(thrower);
        throwing.Setup_By_Network(packet);
        defense.THROW_CATCH_MANAGER().Setup_By_Network(packet);
    }
    defense.Throw_Action();
}

void MPlaySetter::OnDefenderRunToBase(const EventDefenderRunToBase& packet) {
    DefenseManager& defense = Instance::DEFENSE_MANAGER();
    if (packet.playerRole != defense.BallHavePlayer) return defense.ReserveDefensePacket(packet);
    if (!defense.holder()) return;
    defense.TIME_EXPECT_MANAGER().ExpectTime_Simple(defense.holder());
    defense.RUN_TO_BASE_MANAGER().Setup_Detail(packet.playerRole, packet.TargetBase, packet.fStartTime, packet.fEndTime,
                                               {packet.fStartPosX, 0, packet.fStartPosZ},
                                               {packet.fEndPosX, 0, packet.fEndPosZ}, packet.MoveType);
    defense.RunToBase_Action();
}

void DefenseManager::ReserveDefensePacket(const EventDefenderThrow& packet) {
    reservePlay.push_back({packet.throwPlayerRole, packet});
}

void DefenseManager::ReserveDefensePacket(const EventDefenderRunToBase& packet) {
    reservePlay.push_back({packet.playerRole, packet});
}

// One play each time he gets the ball.
void DefenseManager::PlayReserve() {
    auto next =
        std::ranges::find_if(reservePlay, [&](auto& play) { return !play.playDone && play.role == BallHavePlayer; });
    if (next == reservePlay.end()) return;
    next->playDone = true;
    auto packet = next->packet;
    if (auto* run = std::get_if<EventDefenderRunToBase>(&packet))
        MPlaySetter::OnDefenderRunToBase(*run);
    else
        MPlaySetter::OnDefenderThrow(std::get<EventDefenderThrow>(packet));
}

void DefenseManager::ClearReserve() { reservePlay.clear(); }
}  // namespace Tavo::Mechanism

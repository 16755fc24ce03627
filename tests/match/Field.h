#pragma once
#include <set>

#include "engine/actors/Actor.h"
#include "engine/core/Instance.h"
#include "match/data/Team.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"

// Before a pitch everybody who should stand somewhere does, and nobody has two places. What is wrong, or nothing.
inline std::string FaultOfField() {
    std::set<const Engine::Actor*> seen;
    auto faultAt = [&](Match::E_PLAYER_POSITION role) -> std::string {
        const Engine::Actor* actor = Engine::Instance::GetActor(role);
        const Match::Player* player = Match::Instance::GetPlayer(role);
        if (!player && !actor && Engine::Utility::IsRunner(role)) return "";
        if (!player || !actor || actor->playerRole != role) return "no " + NameOf(role);
        if (actor->cardTID != player->cardTID()) return "somebody else is the " + NameOf(role);
        if (!actor->isActive()) return "nobody sees the " + NameOf(role);
        return seen.insert(actor).second ? "" : "two places for the " + NameOf(role);
    };
    for (auto role : Engine::fielderRoles)
        if (std::string fault = faultAt(role); !fault.empty()) return fault;
    for (auto role : Engine::offenseRoles)
        if (std::string fault = faultAt(role); !fault.empty()) return fault;
    return "";
}

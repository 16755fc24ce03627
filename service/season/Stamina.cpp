#include "service/season/Stamina.h"

#include "cards/PlayerBase.h"
#include "engine/tables/DefaultPitcherTBL.h"

namespace Service::Season::Stamina {
namespace {
using enum DefaultPitcherData;

constexpr int plainRecovery = 50;  // each point above it shortens his rest by a percent

// Even a spent starter is fresh when his turn comes again.
void Rest(Cards::Owned& pitcher, int limit, int recovery) {
    const float pace = 1 + float(std::max(0, recovery - plainRecovery)) / 100;
    auto recover = [pace](int& spent, float amount) { spent = std::max(0, spent - int(std::ceil(amount * pace))); };
    recover(pitcher.usedStamina, float(limit) * DefaultPitcherTBL::GetData(PitchingStaminaRecovery) / 100);
    recover(pitcher.fatigue, DefaultPitcherTBL::GetData(PitchingFatigueRecovery2));
}
}  // namespace

// The day heals what he has brought along; what its game has cost him is still there at the next.
void PassDay(Cards::Owned& pitcher, State afterGame) {
    const State cost{std::max(0, afterGame.used - pitcher.usedStamina),
                     std::max(0, afterGame.fatigue - pitcher.fatigue)};
    if (!cost.used && !cost.fatigue && !pitcher.usedStamina && !pitcher.fatigue) return;
    const auto fresh = pitcher.ToPlayer();
    const int limit = fresh->GetStat(PlayerDetailStat::P_PitchLimit, Bit32Flag::Of({PlayerBase::Status::Table}));
    Rest(pitcher, limit, fresh->GetStat(PlayerDetailStat::P_Recovery));
    pitcher.usedStamina = std::min(pitcher.usedStamina + cost.used, limit);
    pitcher.fatigue = std::min(pitcher.fatigue + cost.fatigue, int(DefaultPitcherTBL::GetData(PitchingFatigueLimit)));
}

void Reset(Session& player) {
    player.store().Run("UPDATE card SET usedStamina = 0, fatigue = 0 WHERE account = ?", player.account);
}
}  // namespace Service::Season::Stamina

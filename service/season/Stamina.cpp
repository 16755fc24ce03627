#include "service/season/Stamina.h"

#include "cards/PlayerBase.h"
#include "cards/utility/StatUtility.h"
#include "match/rules/tables/DefaultPitcherTBL.h"

namespace Service::Season::Stamina {
namespace {
using enum DefaultPitcherData;

constexpr float pitchesPerBatter = 3.8f;
constexpr int plainRecovery = 50;  // each point above it shortens his rest by a percent

// Even a spent starter is fresh when his turn comes again.
void Rest(Cards::Owned& pitcher, int limit, int recovery) {
    const float pace = 1 + float(std::max(0, recovery - plainRecovery)) / 100;
    auto recover = [pace](int& spent, float amount) { spent = std::max(0, spent - int(std::ceil(amount * pace))); };
    recover(pitcher.usedStamina, float(limit) * DefaultPitcherTBL::GetData(PitchingStaminaRecovery) / 100);
    recover(pitcher.fatigue, DefaultPitcherTBL::GetData(PitchingFatigueRecovery2));
}
}  // namespace

void PassDay(Cards::Owned& pitcher, int battersFaced) {
    if (!battersFaced && !pitcher.usedStamina && !pitcher.fatigue) return;
    auto fresh = pitcher.ToPlayer();
    const int limit = fresh->GetStat(PlayerDetailStat::P_PitchLimit, Bit32Flag::Of({PlayerBase::Status::Table}));
    Rest(pitcher, limit, fresh->GetStat(PlayerDetailStat::P_Recovery));

    Manage::Utility::CalcStamina(fresh, int(float(battersFaced) * pitchesPerBatter));
    const int spent = pitcher.usedStamina + int(fresh->useStamina);
    pitcher.usedStamina = std::min(spent, limit);
    pitcher.fatigue = std::min(pitcher.fatigue + int(fresh->fatigue) + spent - pitcher.usedStamina,
                               int(DefaultPitcherTBL::GetData(PitchingFatigueLimit)));
}

void Reset(Session& player) {
    player.store().Run("UPDATE card SET usedStamina = 0, fatigue = 0 WHERE account = ?", player.account);
}
}  // namespace Service::Season::Stamina

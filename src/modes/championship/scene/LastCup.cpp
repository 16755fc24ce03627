#include "modes/championship/scene/LastCup.h"

#include "account/UserInfo.h"
#include "cards/utility/TextUtility.h"
#include "facts/championship/ChampionshipUtility.h"
#include "runtime/device/KeyValueStore.h"
#include "texts/ChampionshipScene.h"

namespace Championship {
namespace {
std::string KeyOfLastCup() { return Format("LastCup_{0}", UserInfo::Inst().accountID()); }

void Keep(const std::string& cup, const std::string& ending) {
    KeyValueStore::Settings().SetText(KeyOfLastCup(),
                                      Manage::Utility::GetStringFormat(Texts::yourLastCup, cup, ending));
}
}  // namespace

void KeepPlace(const TournamentReward& end) {
    Keep(end.roomName, Utility::GetRankName(RankType(end.userRanking), end.isDivision()));
}

void KeepRound(const ChampionshipQuit& quit) {
    Keep(quit.roomName, Utility::GetRankName(quit.roundOf, quit.isDivision));
}

void KeepTryouts(const TryoutReward& tryouts) {
    if (!tryouts.isTournament) Keep(tryouts.roomName, Manage::Utility::GetString(Texts::outInTryouts));
}

std::string LastCup() { return KeyValueStore::Settings().GetText(KeyOfLastCup()); }
}  // namespace Championship

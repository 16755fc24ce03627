#include "modes/championship/scene/LastCup.h"

#include "account/UserInfo.h"
#include "cards/utility/TextUtility.h"
#include "facts/championship/ChampionshipManager.h"
#include "facts/championship/ChampionshipUtility.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/packets/OfficialPackets.h"
#include "protocol/packets/TournamentPackets.h"
#include "runtime/device/KeyValueStore.h"
#include "texts/ChampionshipScene.h"

namespace Championship {
namespace {
std::string KeyOfLastCup() { return Format("LastCup_{0}", UserInfo::Inst().accountID()); }

void Keep(const std::string& cup, const std::string& ending) {
    KeyValueStore::Settings().SetText(KeyOfLastCup(),
                                      Manage::Utility::GetStringFormat(Texts::yourLastCup, cup, ending));
}

void KeepPlace(const Net::Result& told) {
    const TournamentReward& end = ChampionshipManager::Inst().tournamentReward;
    if (told.isOK()) Keep(end.roomName, Utility::GetRankName(RankType(end.userRanking), end.isDivision()));
}

void KeepRound(const Net::Result& told) {
    const ChampionshipQuit& quit = ChampionshipManager::Inst().quitInfo;
    if (told.isOK()) Keep(quit.roomName, Utility::GetRankName(quit.roundOf, quit.isDivision));
}

void KeepTryouts(const Net::Result& told) {
    const TryoutReward& tryouts = ChampionshipManager::Inst().tryoutReward;
    if (told.isOK() && !tryouts.isTournament) Keep(tryouts.roomName, Manage::Utility::GetString(Texts::outInTryouts));
}

const bool hearsHowCupsEnd = [] {
    using namespace Net;
    using DataGlobalProtocol::Received;
    Received(E_CHAMP_TOURNAMENT_REWARD_EX::id).Add(KeepPlace);
    Received(Net::A_CHAMP_TOURNAMENT_REWARD::id).Add(KeepPlace);
    Received(Net::A_CHAMP_QUIT::id).Add(KeepRound);
    for (auto told : {A_CHAMP_PRELIMINARY_RESULT::id, E_CHAMP_PRELIMINARY_RESULT::id}) Received(told).Add(KeepTryouts);
    return true;
}();
}  // namespace

std::string LastCup() { return KeyValueStore::Settings().GetText(KeyOfLastCup()); }
}  // namespace Championship

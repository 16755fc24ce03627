#include "match/flow/loading/RescCaching.h"

#include "foundation/resources/Resource.h"
#include "match/data/Team.h"
#include "match/flow/GameManager.h"
#include "match/flow/loading/RescLoader.h"
#include "match/presentation/players/FieldCast.h"
#include "match/presentation/players/PartsLoaders.h"
#include "match/presentation/players/ResourceCaching.h"

namespace Match {
namespace {
using namespace ResourceCaching;

// A step is a frame of the loading page.
constexpr int itemsInAStep = 6, textsInAStep = 6;

// As many steps as it takes for `count` entries. They share `load`, which knows how far it has come.
template <class Load>
void RegSteps(size_t count, int inAStep, Load load) {
    auto shared = std::make_shared<Load>(std::move(load));
    for (size_t done = 0; done < count; done += size_t(inAStep))
        RescLoader::ADD(RescType::Player, [shared, inAStep] {
            (*shared)(inAStep);
            return true;
        });
}

void RegDefaultResc() {
    BasicUnitResc queue;
    queue.AddDefaultModelObject();
    queue.AddDefaultModelAnimation();
    queue.AddDirectingAnimation();
    RegSteps(queue.count(), 1, [queue](int count) mutable { queue.Load(count); });
}

void RegPartsItems(const PartsItemSRCs& src) {
    RegSteps(src.list.size(), itemsInAStep,
             [src, loader = PartsItemResc()](int count) mutable { loader.Load(src, count); });
}

void RegPartsRTTx(const PartsRTTxSRCs& src) {
    RegSteps(src.list.size(), textsInAStep,
             [src, builder = PartsRTTxResc()](int count) mutable { builder.Build(src, count); });
}

void RegStadium(const TeamInfo& team) {
    RescLoader::ADD(RescType::Stadium, [&team] {
        LoadStadiumTexture(team.teamTID, team.uniformTID(), team.fieldType == FieldType::Home);
        return true;
    });
}
}  // namespace

void RescCaching::Initialize(const GameManager& gameMgr) {
    if (!FieldCast::Current()) return;
    const auto teams = {gameMgr.awayTeam->teamInfo, gameMgr.homeTeam->teamInfo};
    RegDefaultResc();
    RegPartsItems(PartsItemSkinSRCs());
    for (auto& team : teams) RegPartsItems(PartsItemTeamSRCs(*team));
    for (auto& team : teams) RegPartsRTTx(PartsRTTxNameSRCs(*team));
    for (auto& team : teams) RegPartsRTTx(PartsRTTxNumberSRCs(*team));
    for (auto& team : teams) RegStadium(*team);
}

void RescCaching::Destroy() { Resource::CacheManager::Clear(); }
}  // namespace Match

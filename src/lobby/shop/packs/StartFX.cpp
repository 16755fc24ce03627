#include "lobby/shop/packs/StartFX.h"

#include "cards/PlayerBase.h"
#include "lobby/shop/packs/CardOpenFX_N.h"
#include "lobby/shop/packs/Director.h"
#include "match/presentation/players/PartsLoaders.h"
#include "runtime/object/Reflect.h"

COMPONENT(Shop::StartFX)

namespace Shop {
namespace {
constexpr int allAtOnce = std::numeric_limits<int>::max();

void LoadSkinParts() { ResourceCaching::PartsItemResc().Load(ResourceCaching::PartsItemSkinSRCs(), allAtOnce); }

void LoadPlayerParts(const PlayerBase& card) {
    using namespace ResourceCaching;
    auto list = card.isPitcher() ? PartsItemPitcherSRCs : PartsItemBatterSRCs;
    PartsItemResc().Load(list(card.cardTID(), HomeKitOf(card)), allAtOnce);
}

void BuildPlayerRTTx(const PlayerBase& card) {
    using namespace ResourceCaching;
    PartsRTTxResc().Build(PartsRTTxNameSRCs(card.cardTID(), HomeKitOf(card)), allAtOnce);
    PartsRTTxResc().Build(PartsRTTxNumberSRCs(card.cardTID(), HomeKitOf(card)), allAtOnce);
}
}  // namespace

void StartFX::Enter() {
    BaseFX::Enter();
    isSkippable = isLoadPlayer = false;
    if (!isLoadCamera) StartRoutine(LoadCameras());
    StartRoutine(LoadPlayers());
}

Routine StartFX::LoadCameras() {
    for (const LotteryEffectCameraData& row : LotteryEffectCameraTBL::GetDatas()) {
        director().InstantiateCamera(row.TID, UIResc(row.rescPath, row.rescName).GetObject());
        co_await NextFrame();
    }
    isLoadCamera = true;
}

Routine StartFX::LoadPlayers() {
    Cards directed = newCards();
    std::erase_if(directed, [](auto& card) { return !Director::IsDirectingCard(*card); });
    if (!directed.empty()) {
        LoadSkinParts();
        co_await NextFrame();
        for (int type = +LotteryEffectEquip::Ball_L; type <= +LotteryEffectEquip::RosinBag_R; ++type) {
            director().InstantiateEquip(LotteryEffectEquip(type));
            co_await NextFrame();
        }
    }
    for (const Shared<PlayerBase>& card : directed) {
        LoadPlayerParts(*card);
        co_await NextFrame();
        BuildPlayerRTTx(*card);
        co_await NextFrame();
        director().InstantiatePlayer(card);
        co_await NextFrame();
    }
    isLoadPlayer = true;
}

void StartFX::OnClickNextStep() {
    if (!isSkippable || !isLoadCamera || !isLoadPlayer) return;
    ui->currentIdx = -1;
    OnNextOpen();
}
}  // namespace Shop

#include "lobby/shop/packs/Director.h"

#include "cards/PlayerBase.h"
#include "cards/tables/PlayerCardEffectTBL.h"
#include "cards/tables/TeamListTBL.h"
#include "cards/tables/TeamResourceTBL.h"
#include "cards/tables/UniformListTBL.h"
#include "cards/utility/TeamUtility.h"
#include "lobby/shop/packs/ShowCamera.h"
#include "match/presentation/players/PartsLoaders.h"
#include "runtime/base/Clock.h"
#include "runtime/draw/Material.h"
#include "runtime/draw/MeshMaker.h"
#include "runtime/object/Reflect.h"
#include "runtime/world/Camera.h"
#include "runtime/world/MeshRenderer.h"
#include "runtime/world/ReflectionProbe.h"
#include "runtime/world/World.h"
#include "ui/UIUtil.h"
#include "ui/pictures/TeamArt.h"

COMPONENT(Shop::Director)

namespace Shop {
namespace {
constexpr int allAtOnce = std::numeric_limits<int>::max();

// A row of TeamPartsTBL; 0 when the club has none.
int HomeKitOf(int clubTID) {
    auto team = TeamListTBL::GetData(clubTID);
    auto uniform = team ? UniformListTBL::GetData(team->teamUniform) : nullptr;
    return uniform ? uniform->homeTID : 0;
}

void LoadSkinParts() { ResourceCaching::PartsItemResc().Load(ResourceCaching::PartsItemSkinSRCs(), allAtOnce); }

void LoadPlayerParts(const PlayerBase& card, int kitTID) {
    using namespace ResourceCaching;
    auto list = card.isPitcher() ? PartsItemPitcherSRCs : PartsItemBatterSRCs;
    PartsItemResc().Load(list(card.cardTID(), kitTID), allAtOnce);
}

void BuildPlayerRTTx(const PlayerBase& card, int kitTID) {
    using namespace ResourceCaching;
    PartsRTTxResc().Build(PartsRTTxNameSRCs(card.cardTID(), kitTID), allAtOnce);
    PartsRTTxResc().Build(PartsRTTxNumberSRCs(card.cardTID(), kitTID), allAtOnce);
}
}  // namespace

bool Director::IsDirectingCard(const PlayerBase& card) {
    auto effect = PlayerCardEffectTBL::GetData(card.cardKindTID());
    return effect && effect->effectType > 0;
}

void Director::OnCreated() {
    constexpr float reach = 30;
    MeshMaker maker;
    auto show = [&](MeshRenderer& renderer, std::string_view shader) {
        renderer.meshes = {maker.Done()};
        renderer.SetSharedMaterials({Material::Create(shader)});
    };
    maker.Sphere({}, reach, 24);
    show(*backdrop, "Tavo Shader/ShowBackdrop");
    maker.Plane({}, Vec2(2 * reach));
    show(*floor, "Tavo Shader/ShowFloor");
    maker.Quad({0.5f, -0.5f, 0}, {0.5f, 0.5f, 0}, {-0.5f, 0.5f, 0}, {-0.5f, -0.5f, 0});
    show(*mark, "Tavo Shader/Mark");
    for (MeshVertex& corner : mark->meshes[0]->vertices) corner.uv = Vec2(0.5f) - Vec2(corner.position);
    object().SetLayerOfAll(object().layer);
}

void Director::Prepare(PlayerList stars) {
    StopRoutines();
    isReady = false;
    StartRoutine(Load(std::move(stars)));
}

Routine Director::Load(PlayerList stars) {
    for (const LotteryEffectCameraData& row : LotteryEffectCameraTBL::GetDatas()) {
        if (cameras.contains(row.TID)) continue;
        InstantiateCamera(row);
        co_await NextFrame();
    }
    if (!stars.empty()) {
        LoadSkinParts();
        co_await NextFrame();
        for (int type = +LotteryEffectEquip::Ball_L; type <= +LotteryEffectEquip::Caught_R; ++type) {
            InstantiateEquip(LotteryEffectEquip(type));
            co_await NextFrame();
        }
    }
    for (const Shared<PlayerBase>& card : stars) {
        const int kitTID = HomeKitOf(ClubOf(*card));
        LoadPlayerParts(*card, kitTID);
        co_await NextFrame();
        BuildPlayerRTTx(*card, kitTID);
        co_await NextFrame();
        players.try_emplace(card->cardTID(), card, kitTID, *go_PlayerRoot, isFielding);  // one for each design
        co_await NextFrame();
    }
    isReady = true;
}

void Director::InstantiateCamera(const LotteryEffectCameraData& row) {
    auto rig = UIResc(row.rescPath, row.rescName).GetObject();
    if (!rig) return;
    SceneObject& made = Stage::Clone(*rig, go_CameraRoot.get());
    made.SetActive(false);
    made.GetBelow<Camera>()->target = picture;
    cameras[row.TID] = made.Get<ShowCamera>();
}

void Director::InstantiateEquip(LotteryEffectEquip equipType) {
    if (!equipParts.contains(equipType)) equipParts[equipType] = MakeProp(equipType);
}

void Director::RemovePlayers() {
    EndDirecting();
    currentPlayer = nullptr;
    for (auto& [cardTID, player] : players) player.Remove();
    players.clear();
}

void Director::SetDirectingCard(int cardTID) {
    auto found = players.find(cardTID);
    currentPlayer = found == players.end() ? nullptr : &found->second;
    if (currentPlayer) DressStage(*currentPlayer);
}

int Director::ClubOf(const PlayerBase& card) const { return clubTID ? clubTID : card.teamTID(); }

void Director::DressStage(const Player& player) {
    const int shownClub = ClubOf(*player.playerBase);
    backdrop->SharedMaterials()[0]->SetColor("_MainCol", Manage::Utility::GetTeamColor(shownClub));
    auto art = TeamResourceTBL::GetData(shownClub);
    auto picture = art ? Manage::Utility::GetTextureTeamMark700(art->emblem_700) : nullptr;
    mark->SharedMaterials()[0]->SetTexture("_MainTex", picture);
    UIUtil::SetActive(mark, bool(picture));
    Vec3 at = mark->object().Position();  // beside him in the last shot
    mark->object().SetPosition({std::abs(at.x) * (player.isLeftHand ? -1 : 1), at.y, at.z});
}

void Director::Show(int shot) {
    if (!currentPlayer) return;
    const PlayerBase& card = *currentPlayer->playerBase;
    DestroyObject(AddParts);
    currentData = LotteryEffectListTBL::GetData(shot, card.isPitcher(), currentPlayer->isLeftHand,
                                                currentPlayer->isSpecialFace, +card.pitcherHand());
    go_Set->SetActive(true);
    currentPlayer->SetActive(true);
    if (!currentData) return;
    currentPlayer->PlayAnimation(currentData->animationName);
    HandOver(currentData->equipType);
    CutTo(*currentData);
}

void Director::HandOver(LotteryEffectEquip equipType) {
    auto prop = equipParts.find(equipType);
    if (prop == equipParts.end()) return;
    AddParts = &Stage::Create(std::string(NameOf(equipType)), currentPlayer->FindBone(prop->second.bone).get());
    AddParts->layer = object().layer;
    AddParts->Add<MeshRenderer>()->meshes = {prop->second.mesh};
}

void Director::CutTo(const LotteryEffectListData& shot) {
    UIUtil::SetActive(currentCamera, false);
    auto found = cameras.find(shot.cameraTID);
    currentCamera = found == cameras.end() ? nullptr : found->second;
    if (currentCamera) currentCamera->Ride(shot.animationTime, currentPlayer->isLeftHand);

    if (!worldAmbient) worldAmbient = World::ambient;
    float light = shot.ambientIntensity;
    World::ambient = {ambient.r * light, ambient.g * light, ambient.b * light};
    reflection->intensity = shot.reflectionIntensity;
}

void Director::EndDirecting() {
    if (worldAmbient) World::ambient = *std::exchange(worldAmbient, std::nullopt);
    if (currentPlayer) currentPlayer->SetActive(false);
    UIUtil::SetActive(std::exchange(currentCamera, nullptr), false);
    UIUtil::SetActive(go_Set, false);
}

void Director::OnFrame() {
    if (currentCamera) currentPlayer->Advance(Clock::Delta());
}
}  // namespace Shop

#include "match/stadium/StadiumManager.h"

#include "facts/match/DataManager.h"
#include "facts/match/StadiumTables.h"
#include "foundation/config/Config.h"
#include "foundation/resources/Resource.h"
#include "match/data/GameInfo.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/presentation/ball/HomeRunEnd.h"
#include "presentation/park/Ballpark.h"
#include "runtime/draw/Material.h"
#include "runtime/draw/Texture.h"
#include "runtime/world/MeshRenderer.h"

namespace Match {
namespace {
Ballpark::Weather SkyOf(int weatherTID) {
    switch (WeatherSettingTBL::ConvertWeatherType(weatherTID)) {
        case WeatherType::Clouding: return Ballpark::Weather::Clouds;
        case WeatherType::Drizzle: return Ballpark::Weather::Rain;
        default: return Ballpark::Weather::Clear;
    }
}

// The park's times at the first pitch and in the last inning: 1 is noon, 2 dusk, 3 night.
Vec2 HoursOf(int timeTID) {
    constexpr int sunset = 2, night = 3;
    return timeTID == night ? Vec2(3, 3) : timeTID == sunset ? Vec2(2, 3) : Vec2(1, 1.4f);
}
}  // namespace

Row<StadiumData> StadiumManager::StadiumOrDefault(int stadiumTID) {
    if (auto stadium = StadiumTBL::GetData(stadiumTID)) return stadium;
    auto configured = [](StadiumConfigType type) { return StadiumTBL::GetData(int(StadiumConfigTBL::GetData(type))); };
    switch (Config::project()) {
        case Config::ProjectType::QMX: return configured(StadiumConfigType::DefaultTID_QMX);
        case Config::ProjectType::ZOWR: return configured(StadiumConfigType::DefaultTID_ZOWR);
        case Config::ProjectType::RLX: return configured(StadiumConfigType::DefaultTID_RLX);
        default: return nullptr;
    }
}

bool StadiumManager::LoadStadium(const SetInfo& setInfo, int homeTeamTID) {
    auto stadium = StadiumTBL::GetData(setInfo.stadiumTID);
    if (!stadium) return false;
    Vec2 hours = HoursOf(setInfo.timeTID);
    Ballpark::Open(stadium->TID, homeTeamTID)->LightMatch(SkyOf(setInfo.weatherTID), hours.x, hours.y);
    return true;
}

void StadiumManager::Initialize(bool isTool) {
    stadiumData = StadiumOrDefault(isTool ? devTID : Instance::dataMgr->setInfo.stadiumTID);
    if (!stadiumData) return;
    stadiumObject = Stage::Find(stadiumData->resource);
    hashObject.clear();
    if (stadiumObject) Index(*stadiumObject);
    if (isTool) return;
    Dress("flag_away_01", res_stadium::flag_away);
    Dress("flag_home_01", res_stadium::flag_home);
    Dress("flag_korea_01", res_stadium::flag_korea);
    awayDugout = Dress("dugout_away", res_stadium::dugout_away);
    homeDugout = Dress("dugout_home", res_stadium::dugout_home);
}

void StadiumManager::Index(const SceneObject& parent) {
    for (auto& child : parent.children()) {
        hashObject.try_emplace(child->name, child.get());
        Index(*child);
    }
}

Ref<SceneObject> StadiumManager::Dress(std::string_view name, res_stadium texture) const {
    auto object = FindStadiumObject(Format("{0}_{1}", stadiumData->info.Key(), name));
    auto renderer = object ? object->Get<MeshRenderer>() : nullptr;
    auto picture = Resource::TextureTable().Find(std::string(NameOf(texture)));
    if (!renderer || !picture || renderer->SharedMaterials().empty()) return object;
    picture->mipmaps = true;
    renderer->Materials()[0]->SetTexture("_MainTex", picture);
    return object;
}

Ref<SceneObject> StadiumManager::FindStadiumObject(const std::string& name) const {
    auto found = hashObject.find(name);
    return name.empty() || found == hashObject.end() ? nullptr : found->second;
}

void StadiumManager::Cheer(float share) const {
    if (auto park = stadiumObject ? stadiumObject->Get<Ballpark>() : nullptr) park->Cheer(share);
}

void StadiumManager::Watch(Vec3 ball) const {
    constexpr int oneMoreIsOut = 2;
    auto park = stadiumObject ? stadiumObject->Get<Ballpark>() : nullptr;
    if (!park) return;
    const GameInfo& game = Instance::gameInfo();
    park->Watch(ball, game.strikeCount() == oneMoreIsOut);
    // From one change of the picture to another, so that nobody is seen to come or go.
    const bool isFollowed = Instance::gameMgr->GetGameState() == GameStateType::Control;
    if (game.hitResult() != HitResult::Homerun) {
        if (park->awaitsHomeRun()) park->EndHomeRun();
    } else if (isFollowed && !park->awaitsHomeRun()) {
        park->AwaitHomeRun(HomeRunEnd::Now().watched);
    }
}

Color StadiumManager::Clay() const {
    auto park = stadiumObject ? stadiumObject->Get<Ballpark>() : nullptr;
    return park ? park->plan().clay : ParkPlan().clay;
}

void StadiumManager::SetDugoutActive(bool isOn) const {
    for (auto& dugout : {awayDugout, homeDugout})
        if (dugout) dugout->SetActive(isOn);
}
}  // namespace Match

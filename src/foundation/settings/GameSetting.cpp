/*
 * Keeps the settings in two places: the fields of GameSetting and a key-value store, tied together
 * by the entries table. Write changes the store and then runs LoadSetting, which copies stored
 * values into the fields, adds keys that the store lacks and hands quality and frame rate to the
 * device. So the store leads, and a field changed by hand is overwritten at the next load once its
 * key is stored. GetSetting answers from the fields, FindSetting from the store. Hit balls lie in
 * the same store under keys of their own, outside the table.
 */
#include "foundation/settings/GameSetting.h"

#include <variant>

#include "runtime/device/Device.h"
#include "runtime/device/KeyValueStore.h"

namespace {
// The height that GetGameResolution scales to; the width follows from the shape of the screen.
constexpr int gameLines = 720;

KeyValueStore& Store() { return KeyValueStore::Settings(); }

using Value = std::variant<bool, int32_t, float, std::string>;

// How one field of GameSetting is kept.
struct Entry {
    SettingType key;
    // Gives the field's present value, in the type that it is stored as.
    Value (*get)();
    void (*set)(const std::string& key);  // to what the store holds
};

// The field's address is a template argument, so the lambdas capture nothing and turn into plain
// function pointers. That lets the whole table be constexpr.
template <auto field>
constexpr Entry Kept(SettingType key) {
    using T = std::remove_pointer_t<decltype(field)>;
    // The field's type chooses how it is stored. A bool is kept as an integer and read back as
    // "not 0"; whatever is no text, float or bool, such as an enum, goes through int32_t and is
    // cast back. Text has no fallback here, which is fine because LoadSetting calls set for keys
    // that exist.
    if constexpr (std::is_same_v<T, std::string>)
        return {key, [] { return Value(*field); }, [](auto& key) { *field = Store().GetText(key); }};
    else if constexpr (std::is_same_v<T, float>)
        return {key, [] { return Value(*field); }, [](auto& key) { *field = Store().GetFloat(key, *field); }};
    else if constexpr (std::is_same_v<T, bool>)
        return {key, [] { return Value(*field); }, [](auto& key) { *field = Store().GetInt(key, *field) != 0; }};
    else
        return {key, [] { return Value(int32_t(*field)); },
                [](auto& key) { *field = T(Store().GetInt(key, int32_t(*field))); }};
}

// A setting without a line here is neither loaded nor given its first value, and GetSetting
// doesn't know it. The search stops at the first match, so a key should stand here once.
constexpr Entry entries[] = {
    Kept<&GameSetting::nSkinID>(SettingType::SkinID),
    Kept<&GameSetting::nSkinTime>(SettingType::SkinTime),
    Kept<&GameSetting::IsPlayOptionAutoTracking>(SettingType::PlayOptionAutoTracking),
    Kept<&GameSetting::IsPlayOptionCatcherLead>(SettingType::PlayOptionCatcherLead),
    Kept<&GameSetting::IsPlayOptionAutoDefense>(SettingType::PlayOptionAutoDefense),
    Kept<&GameSetting::IsPlayOptionAutoRunning>(SettingType::PlayOptionAutoRunning),
    Kept<&GameSetting::IsPlayOptionAutoDefShift>(SettingType::PlayOptionAutoDefShift),
    Kept<&GameSetting::batterContact>(SettingType::PlayBatterContact),
    Kept<&GameSetting::IsRealTimeShadowDrawing>(SettingType::RealTimeShadowDrawing),
    Kept<&GameSetting::IsPlaneShadowDrawing>(SettingType::PlaneShadowDrawing),
    Kept<&GameSetting::IsNameCard>(SettingType::NameCard),
    Kept<&GameSetting::IsVibrate>(SettingType::Vibrate),
    Kept<&GameSetting::fVolume_BGM>(SettingType::Volume_BGM),
    Kept<&GameSetting::fVolume_EFFECT>(SettingType::Volume_EFFECT),
    Kept<&GameSetting::fVolume_COMMENTARY>(SettingType::Volume_COMMENTARY),
    Kept<&GameSetting::fVolume_CHEERSONG>(SettingType::Volume_CHEERSONG),
    Kept<&GameSetting::fVolume_MASTER>(SettingType::Volume_MASTER),
    Kept<&GameSetting::IsBGM>(SettingType::Play_BGM),
    Kept<&GameSetting::IsEFFECT>(SettingType::Play_EFFECT),
    Kept<&GameSetting::IsCOMMENTARY>(SettingType::Play_COMMENTARY),
    Kept<&GameSetting::IsCHEERSONG>(SettingType::Play_CHEERSONG),
    Kept<&GameSetting::IsMASTER>(SettingType::Play_MASTER),
    Kept<&GameSetting::touchSens>(SettingType::TouchSens),
    Kept<&GameSetting::IsFirstExec>(SettingType::FirstStart),
    Kept<&GameSetting::IsEmoticonOnOff>(SettingType::EmoticonOnOff),
    Kept<&GameSetting::Language>(SettingType::Language),
    Kept<&GameSetting::IsPushAll>(SettingType::PushAll),
    Kept<&GameSetting::IsPushGame>(SettingType::PushGame),
    Kept<&GameSetting::IsPushNotify>(SettingType::PushNotify),
    Kept<&GameSetting::IsPushNight>(SettingType::PushNight),
    Kept<&GameSetting::framerate>(SettingType::FrameRate),
    Kept<&GameSetting::Name_Language>(SettingType::NameLanguage),
    Kept<&GameSetting::IsStadiumDisplay>(SettingType::StadiumDisplay),
    Kept<&GameSetting::IsStadiumDayNight>(SettingType::StadiumDayNight),
    Kept<&GameSetting::IsStadiumClock>(SettingType::StadiumClock),
    Kept<&GameSetting::IsSkyBox>(SettingType::SkyBox),
    Kept<&GameSetting::IsLensflare>(SettingType::Lensflare),
    Kept<&GameSetting::IsRunnerEffect>(SettingType::RunnerEffect),
    Kept<&GameSetting::originalWidth>(SettingType::OriginalWidth),
    Kept<&GameSetting::originalHeight>(SettingType::OriginalHeight),
    Kept<&GameSetting::IsLeagueStart>(SettingType::LeagueStart),
    Kept<&GameSetting::powerSavingTime>(SettingType::PowerSavingTime),
    Kept<&GameSetting::IsPowerSaving>(SettingType::UsePowerSaving),
    Kept<&GameSetting::checkNewCardDate>(SettingType::CheckNewCardDate),
    Kept<&GameSetting::shadow>(SettingType::ShadowType),
    Kept<&GameSetting::mipmap>(SettingType::MipMap),
    Kept<&GameSetting::isBLOOM>(SettingType::Camera_Bloom),
    Kept<&GameSetting::isLUT>(SettingType::Camera_ColorGrading),
    Kept<&GameSetting::isDOF>(SettingType::Camera_DOF),
    Kept<&GameSetting::quality>(SettingType::QualitySetting),
    Kept<&GameSetting::UseGameResolution>(SettingType::GameResolution),
    Kept<&GameSetting::myClub_ConditionClose>(SettingType::MyClub_ConditionBox),
    Kept<&GameSetting::isUserInfoBoxNoti>(SettingType::UserInfoBoxNoti),
    Kept<&GameSetting::isChampUnearnedWin>(SettingType::ChampUnearnedWin),
    Kept<&GameSetting::isChampRoundUpdate>(SettingType::ChampRoundUpdate),
    Kept<&GameSetting::isChampPreliminary>(SettingType::ChampPreliminary),
    Kept<&GameSetting::isOfficialUpdate>(SettingType::OfficialUpdate),
    Kept<&GameSetting::isOfficialUnearnedWin>(SettingType::OfficialUnearnedWin),
    Kept<&GameSetting::IsFPSDisplay>(SettingType::FPS_DISPLAY),
    Kept<&GameSetting::pitcherBatterControlType>(SettingType::PB_ControlType),
    Kept<&GameSetting::isMissionGuideOpen>(SettingType::MissionGuideOpen),
    Kept<&GameSetting::isIgnoreAutoOpenDashBoard>(SettingType::IgnoreAutoOpenDashBoard),
    Kept<&GameSetting::actionCommentary>(SettingType::ActionCommentary),
    Kept<&GameSetting::highlightCommentary>(SettingType::HighlightCommentary),
    Kept<&GameSetting::isInGameSpeed3X>(SettingType::Ingame_Speed_3X),
    Kept<&GameSetting::isFirstTutorialComplete>(SettingType::FirstTutorialComplete),
    Kept<&GameSetting::isAutoPitchRelease>(SettingType::AutoPitchRelease),
    Kept<&GameSetting::fFixResolutionRatio>(SettingType::FixResolutionRatio),
    Kept<&GameSetting::isSeasonRegulationBats>(SettingType::SeasonRegulationBats),
    Kept<&GameSetting::isSeasonRegulationOuts>(SettingType::SeasonRegulationOuts),
    Kept<&GameSetting::isVersusReplaySkip>(SettingType::VersusReplaySkip),
    Kept<&GameSetting::isSeasonReplaySkip>(SettingType::SeasonReplaySkip),
    Kept<&GameSetting::seasonActionType>(SettingType::SeasonActionType),
    Kept<&GameSetting::simulSpeedType>(SettingType::SimulationSpeedType),
    Kept<&GameSetting::guideMissionSeason>(SettingType::GuideMissionSeason),
};

template <class T>
T Cached(SettingType key, T none) {
    for (const Entry& entry : entries) {
        if (entry.key != key) continue;
        Value value = entry.get();
        // The type must match exactly, as nothing is converted: GetSetting_Int on a field kept as
        // bool or float gives -1, not the field's value.
        return std::holds_alternative<T>(value) ? std::get<T>(value) : none;
    }
    return none;
}

// One overload for each type in Value, so that std::visit in LoadSetting finds an exact match. A
// bool is stored as 1 or 0.
void Keep(const std::string& key, bool value) { Store().SetInt(key, value); }
void Keep(const std::string& key, int32_t value) { Store().SetInt(key, value); }
void Keep(const std::string& key, float value) { Store().SetFloat(key, value); }
void Keep(const std::string& key, const std::string& value) { Store().SetText(key, value); }

// Finishes a search that has already filled result. On a miss the fallback goes to UpdateSetting,
// but result is emptied and the answer is false: a missing int with fallback 30 leaves 0 in
// result. The caller has to use its fallback itself that time.
template <class T>
bool FindOr(bool found, SettingType type, const T& fallback, T& result) {
    if (found) return true;
    GameSetting::UpdateSetting(type, fallback);
    result = {};
    return false;
}
}  // namespace

void GameSetting::Initialize() {
    // Turned off at each Initialize, whatever was chosen before.
    UpdateSetting(SettingType::FPS_DISPLAY, false);
    IntPair screen = Device::ScreenSize();
    // The screen's size is taken down before ApplyResolution, which reads originalWidth and
    // originalHeight.
    UpdateSetting(SettingType::OriginalWidth, screen.x);
    UpdateSetting(SettingType::OriginalHeight, screen.y);
    ApplyResolution();
}

void GameSetting::ApplyResolution() {
    // Without the game's resolution the size is the screen's own and the ratio is 1. Of the three
    // values, the ratio is what gets stored.
    Resolution size = UseGameResolution ? GetGameResolution() : Resolution{originalWidth, originalHeight, 1};
    Device::SetFullScreen(!UseGameResolution);
    UpdateSetting(SettingType::FixResolutionRatio, size.ratio);
}

void GameSetting::SetFullScreen(bool full) {
    // Kept the other way round: full screen means that the game's resolution is off.
    // ApplyResolution reads the field, so this update comes first.
    UpdateSetting(SettingType::GameResolution, !full);
    ApplyResolution();
}

void GameSetting::LoadSetting() {
    // Has to come before the loop. There a stored quality replaces LOW, and without one LOW itself
    // is written to the store.
    if (!Device::hasGraphicsCard()) quality = QUALITY::LOW;  // until he chooses otherwise
    for (const Entry& entry : entries) {
        // The enum's name is the key, so renaming a SettingType loses touch with what was stored
        // under the old name.
        const std::string& key = NameOf(entry.key);
        if (Store().Has(key))
            entry.set(key);
        else
            std::visit([&](const auto& value) { Keep(key, value); }, entry.get());
    }
    // The device is told after the loop, when the fields hold their final values.
    Device::SetQualityLevel(+quality);
    Device::SetTargetFps(framerate);
    Device::KeepScreenOn();
}

void GameSetting::Write(SettingType t, int32_t value) {
    Store().SetInt(NameOf(t), value);
    // Loads the whole table again, not just this setting. It brings the field up to date and also
    // sets quality and frame rate on the device anew, so many writes in a row cost as many loads.
    LoadSetting();
}
void GameSetting::Write(SettingType t, float value) {
    Store().SetFloat(NameOf(t), value);
    LoadSetting();
}
void GameSetting::Write(SettingType t, std::string value) {
    Store().SetText(NameOf(t), std::move(value));
    LoadSetting();
}

// For the numbers -1 stands for "not in the table" and "of another type" alike, and a setting that
// really is -1 looks the same. The bool and text versions give false and empty text.
int GameSetting::GetSetting_Int(SettingType t) { return Cached<int32_t>(t, -1); }
float GameSetting::GetSetting_Float(SettingType t) { return Cached<float>(t, -1); }
bool GameSetting::GetSetting_Bool(SettingType t) { return Cached<bool>(t, false); }
std::string GameSetting::GetSetting_String(SettingType t) { return Cached<std::string>(t, {}); }

// Asks the store directly, so it also finds keys that have no line in the table. result is
// overwritten even when the answer is false; look at the answer first.
bool GameSetting::FindSettingBool(SettingType type, bool& result) {
    result = Store().GetInt(NameOf(type)) != 0;
    return Store().Has(NameOf(type));
}
bool GameSetting::FindSettingInt(SettingType type, int& result) {
    result = Store().GetInt(NameOf(type));
    return Store().Has(NameOf(type));
}
bool GameSetting::FindSettingFloat(SettingType type, float& result) {
    result = Store().GetFloat(NameOf(type));
    return Store().Has(NameOf(type));
}
bool GameSetting::FindSettingStrong(SettingType type, std::string& result) {
    result = Store().GetText(NameOf(type));
    return Store().Has(NameOf(type));
}

bool GameSetting::FindSettingBool(SettingType type, bool fallback, bool& result) {
    // The inner call runs first and fills result; FindOr then gets its answer and acts on a miss.
    return FindOr(FindSettingBool(type, result), type, fallback, result);
}
bool GameSetting::FindSettingInt(SettingType type, int fallback, int& result) {
    return FindOr(FindSettingInt(type, result), type, fallback, result);
}
bool GameSetting::FindSettingFloat(SettingType type, float fallback, float& result) {
    return FindOr(FindSettingFloat(type, result), type, fallback, result);
}
bool GameSetting::FindSettingStrong(SettingType type, const std::string& fallback, std::string& result) {
    return FindOr(FindSettingStrong(type, result), type, fallback, result);
}

bool GameSetting::IsAbleSound(SettingType t) {
    // Relies on the order of SettingType: the switches from Play_BGM to Play_CHEERSONG must stay
    // next to each other. Any type outside that range, such as a volume placed elsewhere, answers
    // false.
    bool isGroup = t >= SettingType::Play_BGM && t <= SettingType::Play_CHEERSONG;
    // A sound needs its own switch and the master switch both on.
    return isGroup && GetSetting_Bool(t) && IsMASTER;
}

void GameSetting::PlayVibrate() {
    if (IsVibrate) Device::Vibrate();
}

GameSetting::Resolution GameSetting::GetGameResolution() {
    IntPair screen = Device::ScreenSize();
    // A screen of 2560 by 1440 gives 720 / 1440 = 0.5 and so 1280 by 720. The ratio goes above 1
    // on a screen with fewer than 720 lines, and the width loses its fraction.
    float ratio = float(gameLines) / float(screen.y);
    return {int(float(screen.x) * ratio), gameLines, ratio};
}

void GameSetting::UpdateHitBall(const std::string& code, int cardTID, const HitBall& ball) {
    // The code is put before each key, so "A" gives "AHitBall_cardTID". One ball is kept for each
    // code, and the next one overwrites it.
    Store().SetInt(code + "HitBall_cardTID", cardTID);
    Store().SetFloat(code + "HitBall_hitPosX", ball.hitPos.x);
    Store().SetFloat(code + "HitBall_hitPosY", ball.hitPos.y);
    Store().SetFloat(code + "HitBall_hitPosZ", ball.hitPos.z);
    Store().SetFloat(code + "HitBall_LHValue", ball.LHValue);
    Store().SetFloat(code + "HitBall_LRValue", ball.LRValue);
    Store().SetFloat(code + "HitBall_hitForce", ball.hitForce);
}

// Doesn't tell whether a ball was stored at all; FindHitBall does.
int GameSetting::FindBatterCardTID(const std::string& code) { return Store().GetInt(code + "HitBall_cardTID"); }

std::optional<GameSetting::HitBall> GameSetting::FindHitBall(const std::string& code) {
    // One key speaks for the whole ball, because UpdateHitBall writes them all together.
    if (!Store().Has(code + "HitBall_hitPosX")) return {};
    // The names must match those in UpdateHitBall letter for letter, since a misspelt one would
    // read a key that nobody writes.
    auto get = [&](const char* name) { return Store().GetFloat(code + "HitBall_" + name); };
    return HitBall{{get("hitPosX"), get("hitPosY"), get("hitPosZ")}, get("LHValue"), get("LRValue"), get("hitForce")};
}

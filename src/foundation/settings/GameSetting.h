#pragma once
#include <optional>
#include <string>

#include "foundation/settings/SettingType.h"
#include "runtime/base/Math.h"

struct DisplayResolution {
    int width = 0, height = 0, refreshRate = 0;
};

// What the player chose on this machine, and a few things the game remembers here. Read the fields; change a setting
// with UpdateSetting, which keeps it and takes it into effect.
class GameSetting {
public:
    NESTED_ENUM(LANGUAGE, KOR, ENG, JPN, CHI, SPA, MAX)
    NESTED_ENUM(FRAME, HIGH = 60, MIDDLE = 50, LOW = 30)
    NESTED_ENUM(VOLUME, BGM, EFFECT, COMMENTARY, CHEERSONG, MAX)
    NESTED_ENUM(SHADOW, REALTIME, MESH, PLANE, MAX)
    NESTED_ENUM(MIPMAP, NONE, Mipmap_1, Mipmap_2, Mipmap_3, MAX)
    NESTED_ENUM(QUALITY, LOW, MEDIUM, HIGH)
    NESTED_ENUM(PITCHER_BATTER_CONTROL_TYPE, Classic, New)
    NESTED_ENUM(BATTER_CONTACT, Prediction, Auto, Timing)
    NESTED_ENUM(SIMUL_SPEED, Speed_1X, Speed_2X, Speed_4X)

    static void Initialize();   // first of all, when the game starts
    static void LoadSetting();  // reads everything anew and takes it into effect
    static void ApplyResolution();
    static void SetFullScreen(bool full);

    // The value's type is that of the setting: bool, int or an enum, float, or text.
    template <class T>
    static void UpdateSetting(SettingType t, const T& value) {
        if constexpr (std::is_same_v<T, bool>)
            Write(t, int32_t(value));
        else if constexpr (std::is_enum_v<T> || std::is_integral_v<T>)
            Write(t, int32_t(value));
        else if constexpr (std::is_floating_point_v<T>)
            Write(t, float(value));
        else
            Write(t, std::string(value));
    }

    // By type, for lists of options: -1, false or empty where the setting is of another kind.
    static int GetSetting_Int(SettingType t);
    static float GetSetting_Float(SettingType t);
    static bool GetSetting_Bool(SettingType t);
    static std::string GetSetting_String(SettingType t);

    // Straight from the store, for what has no field. False where it isn't there; the longer form then keeps the
    // default.
    static bool FindSettingBool(SettingType type, bool& result);
    static bool FindSettingInt(SettingType type, int& result);
    static bool FindSettingFloat(SettingType type, float& result);
    static bool FindSettingStrong(SettingType type, std::string& result);
    static bool FindSettingBool(SettingType type, bool fallback, bool& result);
    static bool FindSettingInt(SettingType type, int fallback, int& result);
    static bool FindSettingFloat(SettingType type, float fallback, float& result);
    static bool FindSettingStrong(SettingType type, const std::string& fallback, std::string& result);

    static bool IsAbleSound(SettingType t);  // one of the four Play_… switches, and the one for all
    static void PlayVibrate();

    struct Resolution {
        int width = 0, height = 0;
        float ratio = 1;  // to the display's own
    };
    static Resolution GetGameResolution();  // 720 lines

    // The last ball hit, kept for each kind of match under its code.
    struct HitBall {
        Vec3 hitPos{0};
        float LHValue = 0, LRValue = 0, hitForce = 0;
    };
    static void UpdateHitBall(const std::string& code, int cardTID, const HitBall& ball);
    static int FindBatterCardTID(const std::string& code);  // 0 without one
    static std::optional<HitBall> FindHitBall(const std::string& code);

    static bool isPredictionContact() { return batterContact == BATTER_CONTACT::Prediction; }
    static bool isAutoContact() { return batterContact == BATTER_CONTACT::Auto; }
    static bool isTimingContact() { return batterContact == BATTER_CONTACT::Timing; }
    static float fVolume_UI() { return fVolume_EFFECT; }
    static float fVolume_Calc() { return fVolume_MASTER * 0.01f; }

    static inline bool IsAutoPlaying = false;  // the season plays itself
    static inline DisplayResolution deviceResolution;

    // The kept settings, with what they are at first
    static inline int nSkinID = 0;                        // the colour skin
    static inline int nSkinTime = 0;                      // the time of day in the lobby
    static inline bool IsPlayOptionAutoTracking = false;  // the bat follows the ball by itself
    static inline bool IsPlayOptionCatcherLead = true;    // the pitcher follows the catcher
    static inline bool IsPlayOptionAutoDefense = false;
    static inline bool IsPlayOptionAutoRunning = false;
    static inline bool IsPlayOptionAutoDefShift = true;
    static inline BATTER_CONTACT batterContact = BATTER_CONTACT::Auto;
    static inline bool IsRealTimeShadowDrawing = true;
    static inline bool IsPlaneShadowDrawing = true;
    static inline bool IsNameCard = true;  // names over the players
    static inline bool IsVibrate = true;
    static inline float fVolume_BGM = 1;
    static inline float fVolume_EFFECT = 1;
    static inline float fVolume_COMMENTARY = 1;
    static inline float fVolume_CHEERSONG = 1;
    static inline float fVolume_MASTER = 1;
    static inline bool IsBGM = true;
    static inline bool IsEFFECT = true;
    static inline bool IsCOMMENTARY = true;
    static inline bool IsCHEERSONG = true;
    static inline bool IsMASTER = true;
    static inline int touchSens = 30;  // pixels a finger moves before it drags
    static inline bool IsFirstExec = true;
    static inline bool IsEmoticonOnOff = true;
    static inline LANGUAGE Language = LANGUAGE::KOR;
    static inline bool IsPushAll = true;
    static inline bool IsPushGame = false;
    static inline bool IsPushNotify = true;
    static inline bool IsPushNight = false;
    static inline int framerate = 60;                      // frames a second
    static inline LANGUAGE Name_Language = LANGUAGE::KOR;  // of player names
    static inline bool IsStadiumDisplay = true;
    static inline bool IsStadiumDayNight = true;
    static inline bool IsStadiumClock = true;
    static inline bool IsSkyBox = true;
    static inline bool IsLensflare = true;
    static inline bool IsRunnerEffect = true;
    static inline int originalWidth = 0;  // of the display
    static inline int originalHeight = 0;
    static inline bool IsLeagueStart = false;
    static inline int powerSavingTime = -1;  // idle seconds
    static inline bool IsPowerSaving = true;
    static inline std::string checkNewCardDate;  // as the text of an OLE date
    static inline SHADOW shadow = SHADOW::MESH;
    static inline MIPMAP mipmap = MIPMAP::NONE;
    static inline bool isBLOOM = false;
    static inline bool isLUT = false;
    static inline bool isDOF = false;
    static inline QUALITY quality = QUALITY::HIGH;
    static inline bool UseGameResolution = true;  // a window; otherwise the whole screen
    static inline int myClub_ConditionClose = 0;
    static inline bool isUserInfoBoxNoti = false;
    static inline bool isChampUnearnedWin = false;
    static inline bool isChampRoundUpdate = false;
    static inline bool isChampPreliminary = false;
    static inline bool isOfficialUpdate = false;
    static inline bool isOfficialUnearnedWin = false;
    static inline bool IsFPSDisplay = false;
    static inline PITCHER_BATTER_CONTROL_TYPE pitcherBatterControlType = PITCHER_BATTER_CONTROL_TYPE::Classic;
    static inline bool isMissionGuideOpen = false;
    static inline bool isIgnoreAutoOpenDashBoard = false;  // not again today
    static inline int actionCommentary = 2;                // who comments a match
    static inline int highlightCommentary = 2;             // and its highlights
    static inline bool isInGameSpeed3X = false;
    static inline bool isFirstTutorialComplete = false;
    static inline bool isAutoPitchRelease = true;       // the pitch leaves the hand by itself
    static inline float fFixResolutionRatio = 1;        // 720 lines of the display's
    static inline bool isSeasonRegulationBats = false;  // lists show only who has enough at-bats
    static inline bool isSeasonRegulationOuts = false;  // the same for outs of pitchers
    static inline bool isVersusReplaySkip = false;
    static inline bool isSeasonReplaySkip = false;
    static inline int seasonActionType = 0;
    static inline SIMUL_SPEED simulSpeedType = SIMUL_SPEED::Speed_4X;
    static inline int guideMissionSeason = 1000;

private:
    static void Write(SettingType t, int32_t value);
    static void Write(SettingType t, float value);
    static void Write(SettingType t, std::string value);
};

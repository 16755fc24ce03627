/*
 * Stands in for the mobile platform on a desktop: it does the work itself and answers by sending
 * the platform's message names to TPListener. Consent and players live in one PlatformRecord,
 * which Record loads at its first use and Keep changes and saves. Windows and timers answer later,
 * so their callbacks carry copies of what they need.
 */
#include "platform/local/LocalPlatform.h"

#include <unistd.h>

#include "foundation/AppString.h"
#include "foundation/WhenText.h"
#include "foundation/timers/InvokeManager.h"
#include "platform/local/PlatformWindowUI.h"
#include "platform/sdk/TPListener.h"
#include "presentation/sound/AppSound.h"
#include "runtime/asset/Assets.h"
#include "runtime/base/Clock.h"
#include "runtime/base/Format.h"
#include "runtime/base/Log.h"
#include "runtime/device/Folders.h"
#include "runtime/object/Stage.h"
#include "texts/AppStringTBL.h"
#include "texts/Saves.h"
#include "ui/boxes/MessageBoxUI.h"

namespace {
constexpr size_t mostLines = 500;
constexpr int nightBegins = 21, nightEnds = 8;
}  // namespace

PlatformRecord& LocalPlatform::Record() {
    if (record) return *record;
    record = PlatformRecord::Load();
    // The record is already stored when the box opens, so this message appears once in a run at
    // most.
    if (record->copiedAt)
        MessageBoxUI::Open(MsgType::Ok,
                           Format(AppString::GetString(Texts::signInCopyUsed), WhenText(*record->copiedAt)));
    return *record;
}

bool LocalPlatform::Keep(const Action<PlatformRecord&>& change) {
    // The change is made on a copy that replaces the record only after Save has succeeded. When
    // saving fails, memory still matches what was stored before, and the caller gets false.
    PlatformRecord changed = Record();
    change(changed);
    try {
        changed.Save();
    } catch (const std::exception& error) {
        Log::Error(error.what());
        return false;
    }
    record = std::move(changed);
    return true;
}

void LocalPlatform::javaInitSDK(const std::string&, EServiceMode mode, bool hasService) {
    serviceMode = mode;
    hasGameService = hasService;
    candidate = {};
}

std::string LocalPlatform::javaGetServiceMode() const {
    switch (serviceMode) {
        case EServiceMode::EServiceModeReal: return "real";
        case EServiceMode::EServiceModeBeta: return "beta";
        default: return "alpha";
    }
}

// On a desktop the game needs nothing but a place for its data.
void LocalPlatform::javaShowPermissionAlert() {
    std::string folder = Folders::Data();
    // A writable folder is answered at once. Otherwise "false" is sent only after the player has
    // closed the box.
    if (access(folder.c_str(), W_OK) == 0) return TPListener::Send("didAllowedPermissions", "true");
    MessageBoxUI::Open(MsgType::Ok, Format(AppString::GetString(Texts::cannotWriteIntoFolder), folder),
                       [](MsgID) { TPListener::Send("didAllowedPermissions", "false"); });
}

// A desktop has no logo of its own.
void LocalPlatform::javaShowLogoPopup() { TPListener::Send("didFinishedShowLogo"); }

void LocalPlatform::javaPushLog(const std::string& line) {
    Log::Note(line);
    lines.push_back(line);
    // Keeps the latest 500 lines: the 501st pushes out the oldest.
    if (lines.size() > mostLines) lines.pop_front();
}

void LocalPlatform::LogUse(const std::string& what, const std::string& buildID) {
    javaPushLog(Format("[Use] {0} of {1} in {2}", what, buildID, logMode));
}

void LocalPlatform::javaClearAllCaches() {
    lines.clear();
    candidate = {};
    // Everything but the players returns to its default, so the consent to the terms and to pushes
    // is lost as well. The players are moved into the new value before it overwrites the old one.
    Keep([](PlatformRecord& kept) { kept = {.players = std::move(kept.players)}; });
}

void LocalPlatform::javaExitApp() { Stage::Quit(); }
void LocalPlatform::javaForceCrash() { std::abort(); }

void LocalPlatform::javaInitAgreement() {
    // An empty agreement makes javaShowAgreementView open the window again.
    Keep([](PlatformRecord& kept) { kept.agreement.clear(); });
}

// Without a line of consent the terms are shown in any case.
void LocalPlatform::javaShowAgreementView(const std::string& consent) {
    if (!Record().agreement.empty() && !consent.empty()) return TPListener::Send("didAgreedTerms");
    auto accept = [this, consent](PlatformWindowUI& window) {
        // A consent that can't be written down holds for this run, and is asked for again in the next.
        Keep([&](PlatformRecord& kept) {
            // A call without a line of consent must not wipe out one that was given earlier; the
            // push choices are taken over in both cases.
            if (!consent.empty()) kept.agreement = consent;
            kept.isAgreedPush = window.wantsPush();
            kept.isAgreedNightPush = window.wantsNightPush();
        });
        // Sent even when Keep has failed, so a full disk doesn't stop the player here.
        TPListener::Send("didAgreedTerms");
        if (window.wantsNightPush()) TPListener::Send("didAgreedTermsAndNightPush");
    };
    auto refuse = [this] {
        // Sent before quitting, so that listeners hear of it while the game still runs.
        TPListener::Send("didTerminateApp");
        javaExitApp();
    };
    PlatformWindowUI::Open("TermsUI", {.title = AppString::GetString(Texts::beforeYouPlay),
                                       .text = std::string(Assets::Read("texts/terms.txt").value_or("")),
                                       .onAccept = accept,
                                       .onRefuse = refuse});
}

void LocalPlatform::javaAgreePushNotification(bool agree) {
    auto change = [agree](PlatformRecord& kept) {
        kept.isAgreedPush = agree;
        // Night pushes depend on pushes as a whole, so refusing these withdraws both. Agreeing
        // again doesn't bring the night consent back.
        if (!agree) kept.isAgreedNightPush = false;
    };
    // The answer goes out only if the choice was saved; after a failure listeners hear nothing.
    if (Keep(change)) TPListener::Send("didFinishedAgreedPush");
}

void LocalPlatform::javaAgreeNightPushNotification(bool agree) {
    if (Keep([agree](PlatformRecord& kept) { kept.isAgreedNightPush = agree; }))
        TPListener::Send("didFinishedAgreedPush");
}

bool LocalPlatform::wantsPushNow() {
    int hour = Clock::Now().hour();
    // The night runs past midnight, hence the "or": 23 and 7 are night, 8 and 20 are day.
    bool isNight = hour >= nightBegins || hour < nightEnds;
    return Record().isAgreedPush && (!isNight || Record().isAgreedNightPush);
}

void LocalPlatform::javaSendLocalPushNotification(int seconds, const std::string& message,
                                                  const std::string& soundName) {
    auto tell = [this, message, sound = FromName<UIEffectSound>(soundName)] {
        // Consent and hour are checked when the push is due, not when it is ordered. One ordered
        // at 20:59 for a minute later already needs the night consent.
        if (!wantsPushNow()) return;
        javaShowToastMessage(message);
        // A name that matches no UIEffectSound leaves the push silent, but its text is still
        // shown.
        if (sound) AppSound::PlayUISound(*sound);
    };
    // The message is part of the timer's name, so pushes with different texts have different
    // names.
    InvokeManager::Inst().Invoke("LocalPush " + message, tell, seconds);
}

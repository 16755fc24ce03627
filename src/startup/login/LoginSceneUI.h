#pragma once
#include "platform/TPConstants.h"
#include "runtime/object/Record.h"
#include "runtime/video/VideoPlayer.h"
#include "startup/patch/PatchList.h"
#include "ui/UIManager.h"

class Button;
class LoginSceneDownloadPageUI;
class RawImage;
class Slider;
class Text;

// What the login does right now, and how far it is.
class PatchProgressUI : public Record {
public:
    void Show(const std::string& text);  // without a bar
    void Show(const std::string& text, float value, const std::string& rate, const std::string& bytes = {});

private:
    Ref<Text> text_State, text_Rate, text_Bytes;
    Ref<Slider> slider;

    FIELDS(Record, text_State, text_Rate, text_Bytes, slider)
};

// The one screen of the login. Its pages are shown as the login goes on; every button only tells the scene.
class LoginSceneUI : public UIManager {
public:
    Action<EPlatformType> onSDKLogin;
    Action<> onGotoMainMenu, onFileCheck, onExitPatch;
    Action<uint64_t> onPatchPopup;  // so many bytes are to be downloaded

    void Init() override;
    bool Shuts() override;

    void SetState(int stringID);
    void SetCaching(float rate);
    void SetDownload(PatchPhase phase, uint64_t current, uint64_t total);
    void SetAccountCreate();  // the choice of how to sign in
    void SetExitPatch();      // all is here: the start button
    void SetLoginComplete();  // a touch starts the game
    void SetFileCheckButton(bool value);

    // The scene goes on with its first picture. What has to be downloaded is asked for after its last.
    void PlayIntro(Action<> onStart);
    void SetPatchSize(uint64_t size);

private:
    void ShowPage(const Ref<SceneObject>& page);
    void OnIntroStarted();
    void OnIntroEnded();
    void AskForPatch();

    void OnClickLogin(EPlatformType type);
    void OnClickTouch();
    void OnClickExitPatch();
    void OnClickFileCheck();
    void OnClickSDKLog();
    void OnClickSkip();

    PatchProgressUI progress;
    Ref<SceneObject> accountCreateUI, loginCompleteUI, versionUI, introUI;
    Ref<LoginSceneDownloadPageUI> downloadStateUI;
    Ref<Text> txtVersion;
    Ref<Button> button_FileCheck;
    Ref<VideoPlayer> introVideo;
    Ref<RawImage> introVideoImage;

    Action<> onIntroStart;
    bool isVideoEnd = false;
    std::optional<uint64_t> patchSize;  // known once the packages that are here are open

    FIELDS(UIManager, progress, accountCreateUI, loginCompleteUI, versionUI, introUI, downloadStateUI, txtVersion,
           button_FileCheck, introVideo, introVideoImage)
    METHODS(OnClickLogin, OnClickTouch, OnClickExitPatch, OnClickFileCheck, OnClickSDKLog, OnClickSkip)
};

#pragma once
#include "platform/sdk/TPConstants.h"
#include "runtime/object/Shared.h"
#include "startup/patch/PatchList.h"
#include "ui/UIManager.h"

class Button;
class Graphic;
class LoginSceneDownloadPageUI;
class PatchAnalisysUI;
class PatchStateUI;
class RawImage;
class Text;
class VideoClip;

// The one screen of the login. Its pages are shown as the login goes on; every button only tells the scene.
class LoginSceneUI : public UIManager {
public:
    Action<EPlatformType> onSDKLogin;
    Action<> onGotoMainMenu, onStartTutorial, onFileCheck, onExitPatch;
    Action<uint64_t> onPatchPopup;  // so many bytes are to be downloaded

    void Init() override;
    bool Shuts() override;

    // The pages: each hides the others.
    void SetPatchAnalysisUI(int stringID);  // what the login is busy with
    void SetAccountCreate();                // the choice of how to sign in
    void SetCachingUI(float rate);
    void SetPatchStateUI(float value, std::string_view text);  // the file check
    void SetPatchStateUI(PatchPhase phase, float value, std::string_view text, std::string_view bytes = {});
    void SetPatchComplete();  // the download page, with its start button
    void SetConnectServer();
    void SetLoginComplete();  // a touch starts the game

    void SetResultText(std::string_view text);  // until the next page
    void SetVersion();
    void SetFileCheckButton(bool value);
    void SetTutorialSliderValue(float value);
    void ActivePatchVideo(bool play);

    // The film before the game. The scene goes on with its first picture.
    void PlayIntro(Action<> onStart);
    // What has to be downloaded is asked for after its last, once the packages that are here are open.
    void SetPatchSize(uint64_t size);

    void OnClickTutorial();  // once all that it needs is here

private:
    enum Part { Analysis = 1, Choice = 2, Progress = 4, Download = 8, Connect = 16, Complete = 32 };

    void Show(int parts);
    void OnIntroStarted();
    void OnIntroEnded();
    Routine Brighten();
    void SetPatchPopupUI();

    void Login(EPlatformType type);
    void OnClickFaceBook() { Login(EPlatformType::EPlatformTypeFacebook); }
    void OnClickGoogle() { Login(EPlatformType::EPlatformTypeGooglePlus); }
    void OnClickGooglePlay() { Login(EPlatformType::EPlatformTypeGooglePlay); }
    void OnClickGuest() { Login(EPlatformType::EPlatformTypeGuest); }
    void OnClickTouch() { onGotoMainMenu(); }
    void OnSoundTouch();
    void OnClickStartTutorial();  // asks first
    void OnClickExitPatch() { onExitPatch(); }
    void OnClickFileCheck() { onFileCheck(); }
    void OnClickSDKLog();
    void OnClickThreeLog();
    void OnClickSkip();

    Ref<PatchAnalisysUI> patchAnalisysUI;
    Ref<PatchStateUI> patchStateUI;
    Ref<LoginSceneDownloadPageUI> downloadStateUI;
    Ref<SceneObject> accountCreateUI, connectServerUI, loginCompleteUI, versionUI, introUI;
    Ref<Text> txtVersion, txtserver, txtResult;
    Ref<Button> button_FileCheck;
    Shared<VideoClip> clip;
    Ref<RawImage> introVideoImage;
    Ref<Graphic> introVideoBlockImage;  // behind the film
    float colorChangeRate = 1;          // so far into the film that turns white

    Action<> onIntroStart;
    bool isVideoEnd = false, isPatch = false;
    uint64_t patchSize = 0;

    FIELDS(UIManager, patchAnalisysUI, patchStateUI, downloadStateUI, accountCreateUI, connectServerUI, loginCompleteUI,
           versionUI, introUI, txtVersion, txtserver, txtResult, button_FileCheck, clip, introVideoImage,
           introVideoBlockImage, colorChangeRate)
    METHODS(OnClickFaceBook, OnClickGoogle, OnClickGooglePlay, OnClickGuest, OnClickTouch, OnSoundTouch,
            OnClickStartTutorial, OnClickTutorial, OnClickExitPatch, OnClickFileCheck, OnClickSDKLog, OnClickThreeLog,
            OnClickSkip)
};

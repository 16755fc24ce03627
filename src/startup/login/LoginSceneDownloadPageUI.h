#pragma once
#include "ui/UIBase.h"
#include "ui/widgets/scroll/UnitLoopScrollItem.h"

class Button;
class Image;
class LoginSceneContentUI;
class RawImage;
class Text;
class UnitLoopScrollUI;
class VideoPlayer;

// Shown while packages arrive: a film about the game, and something to pass the time. Then the start button.
class LoginSceneDownloadPageUI : public UIBase {
public:
    void ActiveVideo(bool play);
    void SetExitPatchBtn(bool value);  // in place of the tip
    void SetTutorialSliderValue(float value);
    bool isCompleteTutorial() const;
    bool Shuts() override;  // a game that is open

protected:
    void OnCreated() override { OnClickOpenContent(); }
    void OnShown() override {
        ActiveVideo(true);
        SetExitPatchBtn(!txtTip->Active());
    }

private:
    void OnClickOpenContent();
    void OnClickCloseContent();

    Ref<SceneObject> txtTip;
    Ref<Button> btnContents;
    // Gold shines for practice until he has been there, and then for the way into the ballpark.
    Ref<Button> btnFirstPractice, btnExitPatch;
    Ref<Button> btnPractice, btnOnward;
    Ref<RawImage> rawImage_Video;
    Ref<VideoPlayer> videoPlayer;
    Ref<LoginSceneContentUI> uiContents;
    Ref<SceneObject> go_Pictures;  // where that panel was
    Ref<UnitLoopScrollUI> unitLoopScroll;
    int pictureCount = 0;

    FIELDS(UIBase, txtTip, btnContents, btnFirstPractice, btnExitPatch, btnPractice, btnOnward, rawImage_Video,
           videoPlayer, uiContents, go_Pictures, unitLoopScroll, pictureCount)
    METHODS(OnClickOpenContent, OnClickCloseContent)
};

// One of the pictures that go round there.
class LoginSceneDownloadPageItem : public UnitLoopScrollItem {
public:
    void Apply(int index) override;

private:
    Ref<Image> imgTutorial;

    FIELDS(UnitLoopScrollItem, imgTutorial)
};

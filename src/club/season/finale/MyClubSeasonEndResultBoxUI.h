#pragma once
#include "runtime/object/Action.h"
#include "texts/SeasonFinale.h"
#include "ui/UIBase.h"

class Image;
class Text;
struct SeasonSettingDifficult;

// The season in four lines, and the question whether there shall be another.
class MyClubSeasonEndResultBoxUI : public UIBase {
public:
    static constexpr int title = Texts::yourSeason;

    struct SetInfo {
        Action<> onRestartSeason, onNoStartSeason;
    };
    static void Open(SetInfo setInfo);

    void OnBackKey() override { OnClickNoStart(); }

private:
    void Apply(const SeasonSettingDifficult& level);
    void ShowPennantResult(const SeasonSettingDifficult& level);
    void ShowPostResult();
    void ShowTotalReward();
    void OnClickRestart();
    void OnClickNoStart();

    Ref<Image> image_LevelIcon;
    Ref<Text> text_LevelName, text_RoundName, text_PennantResult, text_PostResult, text_TotalReward;
    Ref<SceneObject> go_Champion;
    SetInfo mSetInfo;

    FIELDS(UIBase, image_LevelIcon, text_LevelName, text_RoundName, text_PennantResult, text_PostResult,
           text_TotalReward, go_Champion)
    METHODS(OnClickRestart, OnClickNoStart)
};

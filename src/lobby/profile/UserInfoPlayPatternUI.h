#pragma once
#include "account/UserPlayPattern.h"
#include "facts/match/GameMode.h"
#include "ui/controls/PageTrigger.h"

class Dropdown;
class Image;
class Text;
class UserInfoPlayPatternHotColdZoneUI;

// The habits of an account at bat and on the mound: where balls go, and where it is hot or cold.
class UserInfoPlayPatternUI : public PageUnit {
public:
    using PageUnit::Apply;
    void Init() override;
    void Clear() override;
    void SetActive(bool value) override;
    void Apply() override;             // in the profile, where tabs choose the mode and each is asked for once
    void Apply(Match::GameMode mode);  // on the dashboard

private:
    enum class PlayerType { Batter, Pitcher };
    enum class RecordType { Ground, HotColdZone };

    bool isPitcherSelect() const;
    void ResetChoices();
    bool AskOnce();
    void Redraw();
    void Show();
    void ApplyDirectionHitBall(const UserPlayPattern& pattern);
    void ApplyHotColdRatio(const UserPlayPattern& pattern);
    void ApplyRecordType();
    void OnSelectMode(Match::GameMode mode);

    std::vector<Ref<Toggle>> tgModeTab;  // quick match, club, league; the dashboard has none
    std::vector<Ref<Toggle>> tg_PlayerType, tg_PatternType;
    Ref<Dropdown> dd_SubMode;
    Ref<SceneObject> goBoardGroup, goEmptyGroup, goRecordGround, goRecordHotColdZone;
    Ref<Text> txtRecordTypeTitle, text_Empty, txtLeft, txtRight;
    std::vector<Ref<Text>> txtDirectionHitBall;  // left, centre, right
    std::vector<Ref<Image>> imgDirectionHitBall;
    Ref<UserInfoPlayPatternHotColdZoneUI> hotColdZone_Total, hotColdZone_Left, hotColdZone_Right;
    Match::GameMode selectMode = Match::GameMode::None;
    bool isValid_QuickMatch = false, isValid_MyClub = false;  // it was asked for

    FIELDS(PageUnit, tgModeTab, tg_PlayerType, tg_PatternType, dd_SubMode, goBoardGroup, goEmptyGroup, goRecordGround,
           goRecordHotColdZone, txtRecordTypeTitle, text_Empty, txtLeft, txtRight, txtDirectionHitBall,
           imgDirectionHitBall, hotColdZone_Total, hotColdZone_Left, hotColdZone_Right)
};

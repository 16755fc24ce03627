#pragma once
#include "match/data/Player.h"
#include "match/data/Team.h"
#include "ui/UIBase.h"

class Image;
class Slider;
class Text;
class UISprite;
class UnitCardUI;

// The pitcher or the batter in the details of auto play.
class SimulationDetailPlayerInfoUI : public UIBase {
public:
    void Apply(const Match::Player& player, const Match::Team& team, const std::array<bool, 3>& isUp);

private:
    void ApplyPlayerInfo(const Match::Player& player, const Match::Team& team) const;
    void ApplyStat(const Match::Player& player, const std::array<bool, 3>& isUp) const;
    void ApplyTendency(const Match::Player& player) const;
    void ApplyBatterRecord(const Match::Player& batter) const;
    void ApplyPitcherRecord(const Match::Player& pitcher) const;

    bool isPitcher = false;
    Ref<UnitCardUI> cardUI;
    Ref<Image> img_CardKind, img_Condition;
    Ref<UISprite> img_TeamColor;
    Ref<Text> txt_Name, txt_Position, txt_Tendency, txt_Today, txt_Results;
    Ref<Slider> bar_Health, bar_Fatigue;
    std::vector<Ref<Text>> txt_StatNames, txt_StatValues;

    FIELDS(UIBase, isPitcher, cardUI, img_CardKind, img_Condition, img_TeamColor, txt_Name, txt_Position, txt_Tendency,
           txt_Today, txt_Results, bar_Health, bar_Fatigue, txt_StatNames, txt_StatValues)
};

#pragma once
#include "match/screens/autoplay/SimulationLineupItemUI.h"

class CardPlace;
class Image;
class Text;
class UnitRecordUI;

namespace Match {
class Team;
}

// One side: the card of its batter or pitcher with three of his records, or its lineup.
class SimulationPlayerInfoUI : public UIBase {
public:
    void Init() override { ApplyTitle(true); }
    void Apply(const Match::Team& side, const Match::Player& player);

private:
    void ApplyTitle(bool isOn);
    void ApplyLineup(const Match::Team& side) const;
    void OnChangedLineup(bool isCard);

    bool isCurPlayer = true;  // what the user last chose to see
    bool isAtBat = false;
    Ref<CardPlace> cardRoot;
    Ref<UnitRecordUI> recordUI;
    Ref<Text> txt_Lineup;
    Ref<Image> img_btn;
    Ref<SceneObject> goCard, goLineup;
    std::vector<Ref<SimulationLineupItemUI>> lineupUI;  // by the batting order, and then the pitcher

    FIELDS(UIBase, cardRoot, recordUI, txt_Lineup, img_btn, goCard, goLineup, lineupUI)
    METHODS(OnChangedLineup)
};

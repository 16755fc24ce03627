#pragma once
#include "runtime/object/Shared.h"
#include "ui/UIBase.h"

class Image;
class PlayerBase;
class PlayerCard_Large;
class PlayerDetailStat_PositionUI;
class Text;

// One of a card's skills: by its name, or with what it adds.
class LineupChangeSkillUI : public UIBase {
public:
    void Apply(int skillTID);  // empty for one that there is none of
    void OnActiveDetail(bool isDetail);

private:
    Ref<SceneObject> go_Empty, go_Attribute, go_Summary, go_Detail;
    std::vector<Ref<Image>> image_Icons;
    std::vector<Ref<Text>> text_Names, text_Effects;

    FIELDS(UIBase, go_Empty, go_Attribute, go_Summary, go_Detail, image_Icons, text_Names, text_Effects)
};

// One side of a swap: the card, where it stands, where it can play and its skills.
class LineupChangeCardUI : public UIBase {
public:
    void Apply(const Shared<PlayerBase>& card, bool isSource);
    void OnActiveAttributeDetail(bool isDetail);

private:
    void SetAttribute(const PlayerBase& card);

    Ref<PlayerCard_Large> playerCard;
    Ref<Text> txtPosition, txtRoster;
    Ref<PlayerDetailStat_PositionUI> uiPosition;
    Ref<SceneObject> go_Attribute, go_Empty;
    std::vector<Ref<LineupChangeSkillUI>> uiSlots;

    FIELDS(UIBase, playerCard, txtPosition, txtRoster, uiPosition, go_Attribute, go_Empty, uiSlots)
};

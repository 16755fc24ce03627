#pragma once
#include <map>
#include <vector>

#include "runtime/object/Action.h"
#include "runtime/object/Shared.h"
#include "ui/UIBase.h"

class Graphic;
class Image;
class PlayerBase;
class PlayerCard_Normal;
class Text;
class UnitPoolUI;
class UnitScrollRectUI;
struct PlayerData;

// All designs of one person from one season.
struct CardTree {
    static CardTree Of(const PlayerBase& card);

    Row<PlayerData> normal;                               // where upgrades start; none when no design can be upgraded
    std::map<int, std::vector<Row<PlayerData>>> classes;  // the others, by their class
};

// A design in the tree. It tells when it is held, and of none when it is let go.
class PlayerDetailStat_TreeKindUI : public UIBase {
public:
    Action<const PlayerData*> onClickIcon;

    void Apply(int currentCardTID, Row<PlayerData> design);

private:
    void OnPressIcon() { onClickIcon(pData.get()); }
    void OnReleaseIcon() { onClickIcon(nullptr); }

    Row<PlayerData> pData;

    Ref<PlayerCard_Normal> uiCard;
    Ref<Image> image_Bg_Class;
    Ref<Text> label_TitleHolder;
    Ref<SceneObject> go_Current;

    FIELDS(UIBase, uiCard, image_Bg_Class, label_TitleHolder, go_Current)
    METHODS(OnPressIcon, OnReleaseIcon)
};

// The designs of one class.
class PlayerDetailStat_TreeClassUI : public UIBase {
public:
    Action<const PlayerData*> onClickKind;

    void Apply(int classTID, int currentCardTID, const std::vector<Row<PlayerData>>& designs, bool isOne);

private:
    Ref<Text> text_Title;
    Ref<Graphic> image_Bin, image_UpgradeLine;
    Ref<UnitPoolUI> kinds;

    FIELDS(UIBase, text_Title, image_Bin, image_UpgradeLine, kinds)
};

// The other cards that there are of a card's player in its season.
class PlayerDetailStat_TreeUI : public UIBase {
public:
    Action<const PlayerData*> onClickKind;

    void Apply(const Shared<PlayerBase>& card);

private:
    void SetNormalKind(int currentCardTID, Row<PlayerData> design);
    void AddClasses(int currentCardTID, const CardTree& tree);
    Action<const PlayerData*> Forward();

    Ref<UnitScrollRectUI> uiScrollRect;
    Ref<SceneObject> go_Normal, go_Alone;
    Ref<PlayerDetailStat_TreeKindUI> uiNormalKind;
    Ref<Text> text_NormalKind;

    FIELDS(UIBase, uiScrollRect, go_Normal, go_Alone, uiNormalKind, text_NormalKind)
};

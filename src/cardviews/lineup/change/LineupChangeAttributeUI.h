#pragma once
#include "ui/UIBase.h"
#include "ui/style/ColorUnit.h"

class PlayerBase;
class Text;
class UILabel;
struct MyClubPlayerSkillListData;

// A skill or a tendency with what it does.
class LineupChangeAttributeItem : public UIBase {
public:
    void ApplyAttribute(int skillTID);
    void ApplyTendency(int tendencyTID);
    // Custom0 for a pitchers' skill, Custom1 for a batters', Custom2 for all others.
    static ColorUnit::State ColorOf(const MyClubPlayerSkillListData& skill);

private:
    void ShowEmpty(int textID);
    void Show(std::string_view name, int descTID);

    Ref<SceneObject> goEmptyGroup, goEqiupGroup;
    Ref<Text> text_Empty, text_Desc;
    Ref<UILabel> text_Name;

    FIELDS(UIBase, goEmptyGroup, goEqiupGroup, text_Empty, text_Desc, text_Name)
};

// A card's tendency and its skills, under the name of the list that it is in.
class LineupChangeAttributeUI : public UIBase {
public:
    void Apply(const PlayerBase& card);
    static void SetRosterTitle(const Ref<Text>& text, const PlayerBase& card);

private:
    Ref<LineupChangeAttributeItem> uiCharacteric;
    std::vector<Ref<LineupChangeAttributeItem>> uiItems;
    Ref<Text> text_Title;

    FIELDS(UIBase, uiCharacteric, uiItems, text_Title)
};

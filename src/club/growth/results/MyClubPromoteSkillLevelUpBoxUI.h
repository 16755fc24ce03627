#pragma once
#include "cards/club/MyClubInfo.h"
#include "cardviews/detail/GrowthBoxUI.h"
#include "protocol/packets/CardPackets.h"
#include "runtime/object/Record.h"

class SkillUI;
class Text;

// Whether a skill has risen, with its level and what it adds before and after.
class MyClubPromoteSkillLevelUpBoxUI : public GrowthBoxUI {
public:
    class ChangeUI : public Record {
    public:
        void Apply(int nameString, std::string_view before, std::string_view after, int color);

        Ref<SceneObject> root;

    private:
        Ref<Text> label_Name, label_Before, label_After;

        FIELDS(Record, root, label_Name, label_Before, label_After)
    };

    // None for a card or skill that the club hasn't got.
    static Ref<MyClubPromoteSkillLevelUpBoxUI> Open(const Net::A_MYCLUB_CARD_SKILL_LEVELUP& told);

protected:
    void OnClose() override;

private:
    void Apply(const MyClub::Attribute& attribute);

    Ref<SkillUI> uiSkill;
    Ref<Text> label_result;
    Ref<SceneObject> eff_Success, go_Failure;
    ChangeUI uiLevel;
    std::vector<ChangeUI> uiStats;
    Net::A_MYCLUB_CARD_SKILL_LEVELUP shown;

    FIELDS(GrowthBoxUI, uiSkill, label_result, eff_Success, go_Failure, uiLevel, uiStats)
};

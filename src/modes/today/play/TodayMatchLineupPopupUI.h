#pragma once
#include "runtime/object/Record.h"
#include "ui/UIBase.h"

class Image;
class Text;
class TodayMatchLineupItemUI;
namespace Today {
struct TeamDetailInfo;
}

// Who plays in one of today's games: both starting pitchers, and the batting orders side by side.
class TodayMatchLineupPopupUI : public UIBase {
public:
    class StartPitcherInfo : public Record {
    public:
        void Apply(const Today::TeamDetailInfo& club) const;

        Ref<Text> label_TeamName, label_PlayerName, label_Record;
        Ref<Image> sprite_TeamEmblem;

        FIELDS(Record, label_TeamName, label_PlayerName, label_Record, sprite_TeamEmblem)
    };

    static void Open(const std::string& gameKey);
    static void Close();

    void OnBackKey() override { Close(); }

private:
    void OnClose() { Close(); }

    StartPitcherInfo awayStartPitcher, homeStartPitcher;
    std::vector<Ref<TodayMatchLineupItemUI>> items;  // a row for each turn

    FIELDS(UIBase, awayStartPitcher, homeStartPitcher, items)
    METHODS(OnClose)
};

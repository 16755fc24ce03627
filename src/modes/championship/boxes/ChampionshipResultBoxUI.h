/*
 * Declares the popup for a finished match together with the news it is filled from. The caller
 * fills a MatchNews and passes it to Open, the only public way to show the page with content.
 * Apply reads the news during that call and keeps no reference to them.
 */
#pragma once
#include "cards/items/ItemUnit.h"
#include "facts/championship/data/ChampionshipUser.h"
#include "runtime/object/Action.h"
#include "ui/UIBase.h"

class Image;
class Text;
class UILabel;
class UnitItemUI;

namespace Championship {
// How the player's match in a bracket has ended, and what follows from it.
struct MatchNews {
    std::string roomName, roundName;
    // May be null; the page then leaves the rival's emblem and name as they are.
    Shared<User> rival;
    int ownScore = 0, rivalScore = 0;
    std::string wayOn;
    ItemUnitEx reward;  // once his place is decided
};
}  // namespace Championship

class ChampionshipResultBoxUI : public UIBase {
public:
    static void Open(const Championship::MatchNews& news, Action<> onOK = {});

    void OnBackKey() override { OnClose(); }

private:
    void Apply(const Championship::MatchNews& news);
    void OnOK();
    void OnClose() { SetActive(false); }

    Ref<Text> label_ChampionshipName, label_Title, label_UserName, label_ScoreResult, label_GoNextRound;
    Ref<UILabel> label_MatchResult;
    Ref<Image> sprite_Emblem;
    Ref<SceneObject> go_Reward;
    Ref<UnitItemUI> itemUnit_Reward;
    // Set by Open before the page is filled, and run by OnOK alone.
    Action<> onOK;

    FIELDS(UIBase, label_ChampionshipName, label_Title, label_UserName, label_ScoreResult, label_GoNextRound,
           label_MatchResult, sprite_Emblem, go_Reward, itemUnit_Reward)
    METHODS(OnOK, OnClose)
};

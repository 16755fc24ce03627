#pragma once
#include <string>

#include "ui/UIBase.h"

class Text;

// What the tryouts are about, for who enters them for the first time.
class ChampionshipPreliminaryGuideBoxUI : public UIBase {
public:
    static void Open(const std::string& mainText, const std::string& subText);

    void OnBackKey() override { OnClose(); }

private:
    void OnClose();

    Ref<Text> label_Guide, label_SubGuide;

    FIELDS(UIBase, label_Guide, label_SubGuide)
    METHODS(OnClose)
};

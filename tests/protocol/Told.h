#pragma once
#include "runtime/ui/Text.h"
#include "ui/MainUI.h"
#include "ui/boxes/MessageBoxUI.h"
#include "ui/widgets/UnitItemUI.h"

// Reads all message boxes as the player would, and closes each. The counts of its items follow a box's text.
inline std::vector<std::string> Told() {
    std::vector<std::string> told;
    while (MainUI::IsActiveUI(UI::MessageBox)) {
        auto& box = MainUI::GetUI(UI::MessageBox)->object();
        told.push_back(box.FindBelow("message")->Get<Text>()->GetText());
        for (auto& item : box.GetAllBelow<UnitItemUI>())
            for (auto& text : item->object().GetAllBelow<Text>())
                if (item->isActive() && text->object().Active() && !text->GetText().empty())
                    told.back() += " | " + text->GetText();
        MessageBoxUI::Close(true);
    }
    return told;
}

inline void OpenAlarmBox() { MainUI::Open<UIBase>(UI::AlarmBoxUI, false); }

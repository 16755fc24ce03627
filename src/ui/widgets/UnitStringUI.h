#pragma once
#include "cards/utility/TextUtility.h"
#include "runtime/object/Record.h"
#include "ui/UIBase.h"

class Text;

// The fixed texts of a screen by their numbers: <UnitStringUI field="unit_Strings" mStrings="900501, 900502"/> and on
// each text field="mStrings.0.txtStrings".
class UnitStringUI : public UIBase {
public:
    class String : public Record {
    public:
        Ref<Text> txtStrings;
        int stringID = 0;

        bool Read(std::string_view text);

        FIELDS(Record, txtStrings, stringID)
    };

    const std::vector<String>& strings() const { return mStrings; }
    int Count() const { return int(mStrings.size()); }

    void Init() override { Apply(); }
    void Apply();  // all as their ids say

    // A widget or number that isn't there is passed over.
    template <class... Args>
    static void Set(const Ref<UnitStringUI>& ui, int index, int stringID, const Args&... args) {
        if (!ui || !ui->Has(index)) return;
        ui->mStrings[size_t(index)].stringID = stringID;
        ui->Show(index, Manage::Utility::GetStringFormat(stringID, args...));
    }
    template <class... Args>
    static void Set(const Ref<UnitStringUI>& ui, int index, std::string_view text, const Args&... args) {
        if (ui && ui->Has(index)) ui->Show(index, Format(text, args...));
    }

private:
    bool Has(int index) const { return index >= 0 && index < Count(); }
    void Show(int index, std::string_view text) const;

    std::vector<String> mStrings;

    FIELDS(UIBase, mStrings)
};

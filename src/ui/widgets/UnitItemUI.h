#pragma once
#include "cards/items/ItemUnit.h"
#include "ui/UIBase.h"
#include "ui/style/EffectUnit.h"

class Image;
class Text;

// Shows an item: its picture, its name or how many of it, and what it does.
class UnitItemUI : public UIBase {
public:
    // How the name line reads: "Gold", "1500", "x 3", nothing, "Ticket x 3" …
    NESTED_ENUM(NameType, NAME, COUNT, xCOUNT, xCOUNT2EFFECT, NAMExCOUNT, NAMEXCOUNTITARICFORCED, MONEY, NAMELINEXCOUNT,
                XCOUNT)

    // Nothing changes when there is no such item. Pointed at, it may tell what it does.
    void Apply(const ItemUnitEx& itemUnit, NameType nameType, bool useDescription = false);
    void Apply(int itemTID, int64_t count, NameType nameType, bool useDescription = false);
    void ApplyMoney(MoneyType moneyType, int64_t amount, NameType nameType = NameType::MONEY);
    void Apply(int itemTID, std::string_view name, std::string_view desc);  // in words of one's own
    void SetItemName(std::string_view name);
    void SetItemTheme(std::string_view text);
    void SetItemDesc(std::string_view text);
    void SetIconPosition(bool isFirst);  // below the texts, or over them
    void SetItemNameOption(EffectUnit::State state);
    void SetEmpty(std::string_view name);  // without a picture

private:
    Ref<Image> unitIcon;
    Ref<SceneObject> iconTemplate, goIconRoot;  // where the icon comes from and goes to, unless it is there
    Ref<Text> txtName, txtTheme, txtDesc;

    FIELDS(UIBase, unitIcon, iconTemplate, goIconRoot, txtName, txtTheme, txtDesc)
};

#pragma once
#include "runtime/object/Record.h"
#include "ui/UIBase.h"

class UILabel;
class UISprite;
struct TeamDeckListTBLData;
template <class T>
class Row;

// A slot for a team deck, and what lies in it.
class UnitTeamDeckUI : public UIBase {
public:
    class SlotUI : public Record {
    public:
        // Without a deck the slot is empty, or still locked.
        void Apply(int slotNum, bool isRequirementLock, const Row<TeamDeckListTBLData>& tblData) const;

    private:
        void ApplyDeck(int slotNum, int grade) const;
        void ApplyEmpty() const;

        Ref<UISprite> imgGrade, imgTopBG, imgMainLine, imgSubLine, imgBox, imgLcokIcon;
        Ref<UILabel> txtSlotIndex;

        FIELDS(Record, imgGrade, imgTopBG, imgMainLine, imgSubLine, imgBox, imgLcokIcon, txtSlotIndex)
    };

    void Apply(int slotNum, const Row<TeamDeckListTBLData>& tblData, bool isRequirementLock, bool isContentsLock);

private:
    Ref<SceneObject> goContentLock;  // lies over the slot while team decks are closed
    SlotUI slotUI;

    FIELDS(UIBase, goContentLock, slotUI)
};

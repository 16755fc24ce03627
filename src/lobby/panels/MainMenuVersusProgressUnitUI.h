#pragma once
#include "runtime/base/Enum.h"
#include "ui/UIBase.h"

class Text;

// One step of a row: a placement match, a day of the week, a game of the post-season.
class MainMenuVersusProgressUnitUI : public UIBase {
public:
    NESTED_ENUM(State, Empty, Complete, Next)
    NESTED_ENUM(Type, None, Season, Batch, LeagueSeason)
    NESTED_ENUM(SubType, None, WildCard)

    void Set(State state, int number, bool isEndDay, Type type, SubType subType);

    using Row = std::vector<Ref<MainMenuVersusProgressUnitUI>>;
    // One after another; those without a state are empty.
    static void SetRow(const Row& row, const std::vector<State>& states, Type type, SubType subType = SubType::None);

private:
    static int TextOf(State state, bool isEndDay, Type type, SubType subType);

    Ref<SceneObject> image_Complete, image_Next, image_Empty;
    Ref<Text> text_State;

    FIELDS(UIBase, image_Complete, image_Next, image_Empty, text_State)
};

#pragma once
#include "runtime/ui/Text.h"
#include "ui/style/EffectUnit.h"

// The text style that a label takes in one of its states: a row of TextUIEffectTBL.
class TextSetUnit : public Record {
public:
    using State = ColorUnit::State;

    int registID() const { return mID; }
    State state() const { return mState; }
    void SetTID(int tid) { mID = tid; }

private:
    State mState = State::Normal;
    int mID = 0;

    FIELDS(Record, mState, mID)
};

// A text in the colours of the skin. It has some of its own for each state that its screen gives it.
class UILabel : public Text {
public:
    void SetColorOption(ColorUnit::State state);
    void SetEffectOption(EffectUnit::State state);
    // Takes the colour, shadow, outline and gradient of a text style, for good.
    void SetTextOption(int setTID);

protected:
    void OnCreated() override;

private:
    using State = ColorUnit::State;
    void ApplyTextSet(State state, int setTID);
    void SetDefaultColor(State state, int colorTID);
    void KeepEffect(State state, EffectUnit::TextEffect effect, bool isWanted);
    void TakePresets(const struct TextUIEffectData& style, EffectUnit& effect) const;

    std::vector<ColorUnit> mColors;
    std::vector<EffectUnit> mEffects;
    std::vector<TextSetUnit> mTextSets;
    bool mUseStringTID = false;
    int mStringTID = 0;

    FIELDS(Text, mColors, mEffects, mTextSets, mUseStringTID, mStringTID)
};

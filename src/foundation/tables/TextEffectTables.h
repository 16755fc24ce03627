/*
 * Describes the look of a text in two steps. A row of TextUIEffectTBL gives the font size and
 * default colour and points by TID at a gradient, an outline and a shadow, which are rows of the
 * other three tables. Those rows hold colour TIDs in turn, so a colour is found only after a
 * second lookup.
 */
#pragma once
#include "foundation/tables/Table.h"

// Colours are rows of ContentsColorTBL.
struct ContentsShadowData {
    int TID = 0, colorTID = 0;
    std::array<int, 2> distance{};

    COLUMNS(TID, colorTID, distance)
};

class ContentsShadowTBL : public KeyedTable<ContentsShadowTBL, ContentsShadowData, &ContentsShadowData::TID> {};

struct ContentsOutLineData {
    int TID = 0, colorTID = 0;
    std::array<int, 2> distance{};

    COLUMNS(TID, colorTID, distance)
};

class ContentsOutLineTBL : public KeyedTable<ContentsOutLineTBL, ContentsOutLineData, &ContentsOutLineData::TID> {};

struct ContentsGradientData {
    int TID = 0, colorTID_Top = 0, colorTID_Bottom = 0;

    COLUMNS(TID, colorTID_Top, colorTID_Bottom)
};

class ContentsGradientTBL : public KeyedTable<ContentsGradientTBL, ContentsGradientData, &ContentsGradientData::TID> {};

// A text's colour with one row of each table above; those below 1 are none.
struct TextUIEffectData {
    // With gradientTID 0, outlineTID 12 and shadowTID 0, the text has just the outline of row 12.
    int TID = 0, fontSize = 0, defaultColorTID = 0;
    int gradientTID = 0, outlineTID = 0, shadowTID = 0;

    COLUMNS(TID, fontSize, defaultColorTID, gradientTID, outlineTID, shadowTID)
};

class TextUIEffectTBL : public KeyedTable<TextUIEffectTBL, TextUIEffectData, &TextUIEffectData::TID> {};

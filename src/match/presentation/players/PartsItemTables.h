#pragma once
#include "cards/tables/PartsTypes.h"
#include "foundation/tables/Table.h"
#include "presentation/graphics/shaders/ShaderSlots.h"

struct PartsItemData {
    int TID = 0;
    std::string name;
    partsType type = {};
    raceType race = {};  // this and the skin: of bare arms and hands
    int racevalue = 0;
    std::string resource;

    bool isSpecialFace() const;  // made for one person

    COLUMNS(TID, name, type, race, racevalue, resource)
};

// Every piece of a body and of what it wears.
class PartsItemTBL : public KeyedTable<PartsItemTBL, PartsItemData, &PartsItemData::TID> {};

struct PartsMaterialData {
    int TID = 0;  // the item
    std::string mesh;
    int materialIndex = 0;  // from 1
    std::string material, shader;
    std::array<std::string, Graphics::shaderTexture.size()> textures;
    std::array<int, Graphics::shaderColor.size()> colors{};
    std::array<float, Graphics::shaderValue.size()> values{};

    void ReadColumns(Cells& cells);
};

// How an item is shaped and painted. Files may be of an older version, with fewer slots.
class PartsMaterialTBL : public GroupTable<PartsMaterialTBL, PartsMaterialData, &PartsMaterialData::TID> {
public:
    bool Load(TableReader& reader) override;
};

struct PartsColorData {
    int TID = 0;
    uint8_t r = 0, g = 0, b = 0, a = 0;

    COLUMNS(TID, r, g, b, a)
};

class PartsColorTBL : public KeyedTable<PartsColorTBL, PartsColorData, &PartsColorData::TID> {
public:
    static constexpr int firstSkin = 100;  // and so on, by a card's skin

    static Color GetColor(int tid);  // white where there is none
};

ENUM(PartsRescType, Mesh, Material, Texture, Normal)

struct PartsRescPathData {
    PartsRescType rescType = {};
    partsType type = partsType::total;  // that stands for all
    std::string itemTag;                // what the item's resource must contain
    std::string rescPath;

    std::string GetRescPath(partsType kind, int teamPartsTID) const;
    void ReadColumns(Cells& cells);
};

// The folders in which the files of items lie. The first row that fits counts.
class PartsRescPathTBL : public ListTable<PartsRescPathTBL, PartsRescPathData> {
public:
    static Row<PartsRescPathData> GetData(PartsRescType rescType, partsType type, std::string_view resource);
};

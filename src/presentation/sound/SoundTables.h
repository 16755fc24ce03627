#pragma once
#include "foundation/tables/Table.h"
#include "presentation/sound/SoundIds.h"

struct SoundData {
    int soundID = 0;
    int groupType = 0;
    int playType = 0;  // of the group's own enum
    std::string filepath;
    int adjustVolume = 100;  // percent
    bool loop = false;

    static constexpr int SoundKey(int groupType, int playType) { return groupType * 10000 + playType; }
    int soundKey() const { return SoundKey(groupType, playType); }

    COLUMNS(soundID, groupType, playType, filepath, adjustVolume, IfOne(loop))
};

// Which file each sound is.
class SoundListTBL : public KeyedTable<SoundListTBL, SoundData, &SoundData::soundKey> {
public:
    static Row<SoundData> GetSound(SoundGroupType group, int playType) {
        return GetData(SoundData::SoundKey(+group, playType));
    }
};

struct SoundGroupData {
    int groupType = 0;
    int factor = 0;  // 100 is full volume

    COLUMNS(groupType, factor)
};

class SoundGroupTBL : public KeyedTable<SoundGroupTBL, SoundGroupData, &SoundGroupData::groupType, Repeats::Allowed> {
public:
    static int GetFactor(SoundGroupType group) {
        auto row = GetData(+group);
        return row ? row->factor : 0;
    }
};

class SoundDefineTBL : public DefineTable<SoundDefineTBL, SoundDefine, float> {};

struct SoundPlayerCheerData {
    int playerTID = 0;
    int teamGroupTID = 0;
    std::string name;
    int volume = 0;
    std::string cheerSongPath, cheerSong;

    COLUMNS(playerTID, teamGroupTID, name, volume, cheerSongPath, cheerSong)
};

// The songs that the stands have for a player of their club.
class SoundPlayerCheerTBL : public ListTable<SoundPlayerCheerTBL, SoundPlayerCheerData> {
public:
    static Row<SoundPlayerCheerData> GetData(int playerTID, int teamGroupTID);
};

struct SoundTeamCheerData {
    int teamTID = 0;
    std::string name;
    int volume = 0;
    std::string cheerSongPath, cheerSong;
    int weight = 0;

    COLUMNS(teamTID, name, volume, cheerSongPath, cheerSong, weight)
};

class SoundTeamCheerTBL : public GroupTable<SoundTeamCheerTBL, SoundTeamCheerData, &SoundTeamCheerData::teamTID> {};

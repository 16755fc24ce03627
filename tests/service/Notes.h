#pragma once
#include "net/wire/Fields.h"
#include "protocol/packets/NoticePackets.h"

// A small game for tests: players write notes, and tell others of them. Their ids are some that nothing else uses.
inline constexpr auto notesTable = "CREATE TABLE test_note (account INTEGER, text TEXT)";

struct Enter {
    int32_t account = 0;
    PACKET(23006, account)
};
struct NoteRequest {
    std::string text;
    int32_t tell = 0;  // another player
    PACKET(41001, text, tell)
};
struct NoteAnswer {
    std::vector<std::string> texts;
    PACKET(41002, texts)
};
struct NoteEvent {
    std::string text;
    PACKET(Net::E_BROADCAST_NOTICE::id, text)
};

#pragma once
#include "net/wire/Fields.h"

// A small game for tests: players write notes, and tell others of them.
inline constexpr auto notesTable = "CREATE TABLE test_note (account INTEGER, text TEXT)";

// Ids of the championship server that nobody else has.
enum NoteId { enterId = 12901, requestId, answerId, eventId };

struct Enter {
    int32_t account = 0;
    PACKET(Net::PROTOCOL_TYPE_CHX(enterId), account)
};
struct NoteRequest {
    std::string text;
    int32_t tell = 0;  // another player
    PACKET(Net::PROTOCOL_TYPE_CHX(requestId), text, tell)
};
struct NoteAnswer {
    std::vector<std::string> texts;
    PACKET(Net::PROTOCOL_TYPE_CHX(answerId), texts)
};
struct NoteEvent {
    std::string text;
    PACKET(Net::PROTOCOL_TYPE_CHX(eventId), text)
};

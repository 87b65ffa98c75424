#pragma once
#include "engine/core/Text.h"
#include "engine/json/Json.h"
#include "engine/storage/Files.h"
#include "engine/tasks/Workers.h"

#include <thread>

// The lines of one of the desktop's analytics journals, once all that is under way has been written.
inline std::vector<Engine::Json> JournalLines(const std::string& name) {
    while (!Engine::Workers::AreIdle()) std::this_thread::yield();
    const std::string file = Engine::Files::PersistentFolder() + "/analytics/" + name + ".jsonl";
    std::vector<Engine::Json> lines;
    if (!Engine::Files::Exists(file)) return lines;
    for (const std::string& line : Engine::Split(Engine::Files::ReadText(file), '\n')) {
        if (!line.empty()) lines.push_back(Engine::ParseJson(line));
    }
    return lines;
}

// The events in it whose names begin so, each with the values of these parameters: "level_finish 3 Fail".
inline std::vector<std::string> JournalEvents(const std::string& start,
                                              const std::vector<std::string>& parameters = {}) {
    std::vector<std::string> events;
    for (Engine::Json line : JournalLines("firebase")) {
        std::string event = line.value("name", "");
        if (line["kind"] != "event" || !event.starts_with(start)) continue;
        for (const std::string& parameter : parameters) {
            const Engine::Json& value = line["parameters"][parameter];
            if (!value.is_null())
                event += " " + (value.is_string() ? value.get<std::string>() : Engine::PrintJson(value));
        }
        events.push_back(event);
    }
    return events;
}

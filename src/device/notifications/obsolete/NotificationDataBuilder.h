/*
 * Carries the values of one notification from a chain of setters into a record that can only be
 * read. The setters write into a record that the builder holds, and Build checks the three
 * required texts before it hands out a copy. The accessors of those texts count on that check. The
 * description and the custom view class may stay unset.
 */
#pragma once
#include "engine/core/DateTime.h"
#include "engine/core/Errors.h"

#include <optional>
#include <string>

namespace Tambrel::Obsolete {

// A notification for XqNotificationManager. Its builder makes it.
class NotificationData {
public:
    // Dereferenced without a test: the constructor is private, so a record comes from Build, which
    // throws when this value is unset.
    const std::string& Key() const { return *key; }  // the group that it is cancelled with
    const std::string& Id() const { return *id; }
    const std::string& Title() const { return *title; }
    const std::optional<std::string>& Description() const { return description; }
    Engine::DateTime FireDate() const { return fireDate; }
    int DaysRepeat() const { return daysRepeat; }
    // A Java class that builds its view.
    const std::optional<std::string>& CustomViewFactoryClassName() const { return customViewFactoryClassName; }

private:
    friend class NotificationDataBuilder;
    NotificationData() = default;

    std::optional<std::string> key, id, title, description, customViewFactoryClassName;
    Engine::DateTime fireDate;
    int daysRepeat = 1;
};

class NotificationDataBuilder {
public:
    NotificationDataBuilder& SetKey(std::string key) { return Set(data.key, std::move(key)); }
    NotificationDataBuilder& SetId(std::string id) { return Set(data.id, std::move(id)); }
    NotificationDataBuilder& SetTitle(std::string title) { return Set(data.title, std::move(title)); }
    NotificationDataBuilder& SetDescription(std::string text) { return Set(data.description, std::move(text)); }
    NotificationDataBuilder& SetFireDate(Engine::DateTime fireDate) { return Set(data.fireDate, fireDate); }
    NotificationDataBuilder& SetDaysRepeat(int daysRepeat) { return Set(data.daysRepeat, daysRepeat); }
    NotificationDataBuilder& SetCustomViewFactoryClassName(std::string className) {
        return Set(data.customViewFactoryClassName, std::move(className));
    }

    // An error without key, id and title. The builder can go on to the next one.
    NotificationData Build() const {
        if (!data.key) throw Engine::ArgumentMissing("Key");
        if (!data.id) throw Engine::ArgumentMissing("Id");
        if (!data.title) throw Engine::ArgumentMissing("Title");
        // A copy, so later setters don't change it. The builder keeps its values, so a description
        // set for one notification goes into the next one too unless it is set again.
        return data;
    }

private:
    // Assigning a text to an optional field makes it count as set even when the text is empty, so
    // Build accepts an empty title.
    template <class Field, class Value>
    NotificationDataBuilder& Set(Field& field, Value value) {
        field = std::move(value);
        return *this;
    }

    NotificationData data;
};

}  // namespace Tambrel::Obsolete

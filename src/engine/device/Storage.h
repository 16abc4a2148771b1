#pragma once

#include <QByteArray>
#include <QString>
#include <QVariant>
#include <optional>

namespace engine {

/// Small settings that outlive the process, readable by anyone who can read the user's files.
/// Every write is on disk when the call returns.
class Preferences {
public:
    virtual ~Preferences() = default;

    virtual bool Has(const QString& key) const = 0;
    virtual QVariant Get(const QString& key) const = 0;
    virtual void Set(const QString& key, const QVariant& value) = 0;
    virtual void Delete(const QString& key) = 0;

    int GetInt(const QString& key, int otherwise = 0) const;
    double GetNumber(const QString& key, double otherwise = 0) const;
    QString GetText(const QString& key, const QString& otherwise = {}) const;
};

/// Tokens and passwords: kept by the system's keyring, or in a file that only its owner can open.
class Secrets {
public:
    virtual ~Secrets() = default;

    virtual std::optional<QString> Get(const QString& key) const = 0;
    virtual void Set(const QString& key, const QString& value) = 0;
    virtual void Delete(const QString& key) = 0;
};

/// Files that the game keeps for itself. A name is a name, not a path: separators are refused.
class Files {
public:
    virtual ~Files() = default;

    virtual std::optional<QByteArray> Read(const QString& name) const = 0;
    /// Replaces it whole or not at all.
    virtual bool Write(const QString& name, const QByteArray& content) = 0;
    virtual void Delete(const QString& name) = 0;

    /// Files that the owner of this installation provides, such as keys. Never shipped with the client.
    virtual std::optional<QByteArray> ReadConfiguration(const QString& name) const = 0;
};

}  // namespace engine

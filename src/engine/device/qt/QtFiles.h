#pragma once

#include "engine/device/Storage.h"

namespace engine {

/// The game's files: one folder that the game fills, and one for the owner of the installation.
class QtFiles : public Files {
public:
    QtFiles(const QString& dataFolder, const QString& configurationFolder)
        : m_dataFolder(dataFolder), m_configurationFolder(configurationFolder) {}

    std::optional<QByteArray> Read(const QString& name) const override;
    std::shared_ptr<QIODevice> Open(const QString& name) const override;
    bool Write(const QString& name, const QByteArray& content) override;
    void Delete(const QString& name) override;

    /// A file that others on this machine can open is refused.
    std::optional<QByteArray> ReadConfiguration(const QString& name) const override;

private:
    QString m_dataFolder;
    QString m_configurationFolder;
};

}  // namespace engine

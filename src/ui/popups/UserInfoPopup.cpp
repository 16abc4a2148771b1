/*
 * Empties the card, asks the server for the player and fills the card from the answer, or closes
 * when there is nothing to show. Requests can outlast the showing that sent them, so m_showing
 * numbers the showings and the callbacks compare their own number with it before they touch
 * anything.
 */
#include "ui/popups/UserInfoPopup.h"

#include "api/DownloadSpriteManager.h"
#include "api/MainMenuApiHelper.h"
#include "api/records/AccountRecords.h"
#include "base/DateTimeUtils.h"
#include "base/FunctionUtils.h"
#include "base/StringUtils.h"
#include "engine/controls/RichText.h"
#include "engine/data/Record.h"

namespace Trovenna {

void UserInfoPopup::AddListeners() {
    _btnClose.clicked.AddListener(this, [this] { UI_Close(); });
}

void UserInfoPopup::OnPropertiesSet() {
    // When IsBack holds, the card stays as it is and no request is sent.
    if (IsBack()) return;
    for (Text* text : {&_textUserName, &_textTotalHorse, &_textCareer, &_textWinRate, &_textJoinDate})
        text->SetText({});
    _imgAvatar.SetShown(false);
    _tfmLoadingIcon.SetShown(true);

    // The capture raises m_showing once and keeps a copy. If the first showing got 1 and a second
    // one raises the counter to 2, the first one's callbacks compare 1 with 2 and do nothing.
    const auto isCurrent = [this, showing = ++m_showing] { return showing == m_showing; };
    RequestCallback callback(this, [=, this](bool, int code, const QByteArray& body) {
        if (isCurrent()) OnAnswer(code, body);
    });
    // A request that ends without an answer would otherwise leave the loading icon up.
    callback.WhenEnded([=, this](RequestEnd end) {
        if (isCurrent() && end != RequestEnd::Answered) UI_Close();
    });
    MainMenuApiHelper::GetUserInfoById(Properties().UserId, callback);
}

// Makes the number of this showing stale, so a late answer can neither fill nor close the popup.
void UserInfoPopup::WhileHiding() {
    ++m_showing;
}

void UserInfoPopup::OnAnswer(int code, const QByteArray& body) {
    const UserInfomation user = ReadRecord<UserInfomationResponse>(body).data;
    // An id of 0 counts as no player, even when the code is 200.
    if (code == 200 && user.id)
        Fill(user);
    else
        UI_Close();
}

void UserInfoPopup::Fill(const UserInfomation& user) {
    // Tag and name go into a rich text, where unescaped markup in them would take effect.
    const QString tag = RichText::Escape(user.guild_tag);
    _textUserName.SetText((tag.isEmpty() ? QString() : StringUtils::GetGuildTagFormat(tag)) +
                          RichText::Escape(user.name));
    _textTotalHorse.SetText(QString::number(user.total_horse));
    _textJoinDate.SetText(DateTimeUtils::GetDateOnly(user.joining_date));
    _textCareer.SetText(QString("<color=#FB8D00>%1</color> <color=#09FF0E>%2/%3/%4</color>")
                            .arg(user.total_race)
                            .arg(user.first_count)
                            .arg(user.second_count)
                            .arg(user.third_count));

    const auto rate = [&](int count) {
        // Without races the rate is 0, which avoids a division by zero.
        const double percent = user.total_race ? 100.0 * count / user.total_race : 0;
        return FunctionUtils::FormatNumberTo2Decimal(percent) + "%";
    };
    // Wins come first, then places among the first three. With 40 races and 10, 6 and 4 such
    // places, that is 25 and 50 percent.
    _textWinRate.SetText(rate(user.first_count) + " - " +
                         rate(user.first_count + user.second_count + user.third_count));

    _tfmLoadingIcon.SetShown(false);
    _imgAvatar.SetShown(true);
    // The default picture stays where the player has no avatar or there is no manager to fetch it.
    _imgAvatar.SetSprite(_defaultAvatar);
    DownloadSpriteManager* pictures = DownloadSpriteManager::Instance();
    if (pictures && !user.avatar.isEmpty()) pictures->GetUserAvatar(user.avatar, _imgAvatar.Later());
}

}  // namespace Trovenna

/*
 * Fills the rows of a guild's rankings from one data record and a place that counts from 1. Each
 * derived Init first runs that of its base and then adds its own figures, so a horse's row passes
 * through three of them. The base calls the virtual ShowPicture, through which a horse's row loads
 * a horse's picture where the others load an avatar.
 */
#include "guild/ranking/GuildRankingElement.h"

#include "base/StringUtils.h"
#include "content/GameDataConfig.h"
#include "content/SpriteManager.h"
#include "kit/Navigation.h"
#include "kit/Pictures.h"
#include "kit/Texts.h"

namespace Trovenna {

void GuildRankingElement::OnCreated() {
    // The id is read at the tap, so the listener follows whatever the last Init put into the row.
    m_btnShowUserInfo.clicked.AddListener(this, [this] { ShowUserInfo(mUserId); });
}

void GuildRankingElement::Init(int position, const GuildRankingData& data) {
    static const QStringList podium{"1st", "2nd", "3rd"};
    constexpr int Medals = 3;
    mUserId = data.id;
    // Place 2 finds "2nd" at index 1; place 4 looks for index 3, which is out of range, and takes
    // the second argument, "4th" with a larger digit.
    txtPosition.SetText(podium.value(position - 1, QString("<size=68>%1</size>th").arg(position)));
    txtPosition.SetShown(position > Medals);
    // All places from the fourth on share one bar: place 17 asks for 4.
    imgBg.SetSprite(GameDataConfig::Instance().GetLeaderboardBarConfig(std::min(position, Medals + 1)));
    imgMedal.SetShown(position <= Medals);
    imgMedal.SetSprite(SpriteManager::Instance()->GetRankSprite(position - 1));
    txtName.SetText(Texts::Name(StringUtils::GetStringName(data.name)));
    objVipPassIcon.SetShown(data.isVipPassHorse || data.isVipPassMember);
    ShowPicture(data);
}

void GuildRankingElement::ShowPicture(const GuildRankingData& data) {
    DownloadSpriteManager::Instance()->GetUserAvatar(data.avatar, Awaited(imgAvatar));
}

void GuildTopMemberElement::Init(int position, const GuildRankingData& data) {
    GuildRankingElement::Init(position, data);
    txtTotalRace.SetText(QString::number(data.total_number_of_races));
    txt1st.SetText(QString::number(data.first_count));
    txt2nd.SetText(QString::number(data.second_count));
    txt3rd.SetText(QString::number(data.third_count));
    // Wins, placings and races, in this order: 2 firsts, 3 seconds and 1 third in 20 races pass 2,
    // 6 and 20.
    txtWinRate.SetText(Texts::Rates(data.first_count, data.first_count + data.second_count + data.third_count,
                                    data.total_number_of_races));
}

void GuildTopHorseElement::Init(int position, const GuildRankingData& data) {
    GuildTopMemberElement::Init(position, data);
    txtOwner.SetText(Texts::Name(StringUtils::GetStringName(data.owner_name)));
    imgGender.SetSprite(SpriteManager::Instance()->GetHorseGenderSprite(data.gender));
    imgFlag.SetSprite(SpriteManager::Instance()->GetFlagSprite(data.region));
    objNewRecordIcon.SetShown(data.isNewRecord);
}

void GuildTopHorseElement::ShowPicture(const GuildRankingData& data) {
    DownloadSpriteManager::Instance()->GetHorseSubAvatar(data.sub_avatar, Awaited(imgAvatar));
}

void GuildTopOwnerElement::Init(int position, const GuildRankingData& data) {
    GuildRankingElement::Init(position, data);
    txtTotalHorse.SetText(QString::number(data.total_horse_in_guild));
    txtOwnerHorse.SetText(QString::number(data.total_horse_owner_in_guild));
}

}  // namespace Trovenna

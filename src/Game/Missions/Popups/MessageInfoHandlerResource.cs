namespace Tidemark.Game;

/// <summary>Shows over the hero or his boat what he lacks for the thing before him, or which animal has run home.</summary>
public sealed class MessageInfoHandlerResource : MessageInfoHandler
{
    /// <param name="level">
    /// The level that the tool needs. From 2 on the popup shows it, else the name of the tool: the picture alone could mean another bow, which the
    /// hero has already.
    /// </param>
    public void ShowMessage(UpgradeType type, int level)
    {
        if (!MessageInfoFactory.Instance.IsMessageInfoResourceTypeAvailable(type))
            return;
        var icon = MessageInfoFactory.Instance.GetIcon(type);
        ShowMessage(MessageInfoType.Icon, level > 1
            ? new MessageInfoData { IsAboutPlace = true, Icon = icon, DescriptionKey = "lv_short_key", Formatter = (culture, text) => string.Format(culture, text, level) }
            : new MessageInfoData { IsAboutPlace = true, Icon = icon, DescriptionKey = GameSettings.Instance.GetUpgradeDescriptor(type).NameKey });
    }

    public void ShowMessage(AIAnimalType type)
    {
        if (MessageInfoFactory.Instance.IsMessageInfoResourceTypeAvailable(type))
            ShowMessage(MessageInfoType.Icon, new MessageInfoData { IsAboutPlace = true, Icon = MessageInfoFactory.Instance.GetIcon(type) });
    }

    /// <summary>Tells that an animal which the hero carried has run home, when the player's eyes were on something else.</summary>
    public void TellWhoRanHome(AIAnimalType type)
    {
        HideMessage();
        ShowMessage(MessageInfoType.Base, new MessageInfoData { DescriptionKey = "animal_ran_home_key", Icon = MessageInfoFactory.Instance.GetIcon(type) });
    }

    protected override void OnBeginInteraction(ResourceCollector target) { }
}

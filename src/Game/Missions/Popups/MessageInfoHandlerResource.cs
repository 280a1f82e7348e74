namespace Tidemark.Game;

/// <summary>Shows over the hero or his boat what he lacks, such as a tool.</summary>
public sealed class MessageInfoHandlerResource : MessageInfoHandler
{
    /// <param name="level">The level that the tool needs. For level 1 the popup shows the name of the tool instead.</param>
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

    /// <summary>Tells that an animal which the hero carried has run home.</summary>
    public void TellWhoRanHome(AIAnimalType type)
    {
        HideMessage();
        ShowMessage(MessageInfoType.Base, new MessageInfoData { DescriptionKey = "animal_ran_home_key", Icon = MessageInfoFactory.Instance.GetIcon(type) });
    }

    protected override void OnBeginInteraction(ResourceCollector target) { }
}

namespace Tidemark.Game;

/// <summary>Tells what a monument does for the hero.</summary>
public sealed class MessageInfoHandlerMonument : MessageInfoHandler
{
    [Authored] private MonumentType _monumentType = MonumentType.None;
    [Authored] private LimitedResourceReceiver? _limitedResourceReceiver;

    protected override MessageInfoData MessageInfoData
    {
        get
        {
            var settings = GameSettings.Instance;
            if (settings.GetProductBoost(_monumentType) is not { } boost)
                return new MessageInfoData();
            return new MessageInfoData
            {
                NameKey = boost.NameKey,
                DescriptionKey = boost.DescriptionKey,
                Formatter = (culture, text) => string.Format(culture, text, boost.Boost.ToRoundedString()),
                Icon = settings.GetProductBoostMonumentVisual(_monumentType)?.SmallIcon,
            };
        }
    }

    protected override void OnBeginInteraction(ResourceCollector target)
    {
        if (_limitedResourceReceiver is { IsFull: true })
            ShowMessage(MessageInfoType.Base);
    }
}

namespace Tidemark.Game;

/// <summary>All goods have a look and a name, and the upgrade that makes room for them has a name.</summary>
internal sealed class GoodsCheck : IContentCheck
{
    public IEnumerable<ContentError> FindMistakes(WrittenContent content)
    {
        if (content.Library.FindSettings<GameSettings>() is not { } settings)
            return [];
        var goods = content.ValuesOf<GoodsDescriptor>("type").ToArray();
        var rooms = content.ValuesOf<GoodsDescriptor>("capacity").Where(room => Enum.TryParse<UpgradeType>(room.Text, out _));
        return
        [
            .. goods.Where(one => content.Library.Find<Sprite>(one.Text) is null).Select(one => one.Mistake($"{one.Text} needs a model of this name, its pickup and its picture.")),
            .. TextNames.FindMissing(content, goods.Select(one => (one, settings.GetResourceNameKey(Enum.Parse<ResourceType>(one.Text))))),
            .. TextNames.FindMissing(content, rooms.Select(one => (one, settings.GetUpgradeContentDescriptor(Enum.Parse<UpgradeType>(one.Text))!.NameKey))),
        ];
    }
}

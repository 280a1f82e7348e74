using System.Globalization;

namespace Tidemark.Game;

/// <summary>Shows beside an item for sale how many of this kind the player already has.</summary>
public sealed class OwnedMark : Component
{
    [Authored] private SceneObject _mark = null!;
    [Authored] private Text _count = null!;

    public void Show(int count)
    {
        _mark.SetActive(count > 0);
        _count.SceneObject.SetActive(count > 1);
        _count.Value = count.ToString(CultureInfo.InvariantCulture);
    }
}

using System.Globalization;

namespace Tidemark.Game;

/// <summary>Tells how many pieces like the one for sale the player has.</summary>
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

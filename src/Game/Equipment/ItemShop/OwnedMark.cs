using System.Globalization;

namespace Tidemark.Game;

/// <summary>Tells on a piece that is for sale how many of it the player has.</summary>
public sealed class OwnedMark : Component
{
    [Authored] private SceneObject _mark = null!;
    [Authored] private Text _count = null!;             // hidden for a single piece

    public void Show(int count)
    {
        _mark.SetActive(count > 0);
        _count.SceneObject.SetActive(count > 1);
        _count.Value = count.ToString(CultureInfo.InvariantCulture);
    }
}

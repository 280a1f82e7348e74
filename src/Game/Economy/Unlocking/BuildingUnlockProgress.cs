namespace Tidemark.Game;

/// <summary>A building that grows part by part while its site is paid.</summary>
public sealed class BuildingUnlockProgress : BaseProductUnlockProgress, IBuildingStages
{
    [Authored] private List<BuildingUnlockProgressPart> _parts = [];

    public override void SetValue(float value)
    {
        foreach (var part in _parts)
            part.UpdateVisibility(value);
    }

    /// <summary>Shows the finished building and lets go of everything that only earlier stages need.</summary>
    public void SetAsBuiltAndClear()
    {
        foreach (var part in _parts)
        {
            if (part.IsVisible(1))
            {
                part.DestroyHiddenParts();
                part.SceneObject.SetActive(true);
            }
            else
            {
                World.Destroy(part.SceneObject);
            }
        }
    }

    public bool IsSeenWhenBuilt(SceneObject part) =>
        part.GetComponent<BuildingUnlockProgressPart>() is not { } stage || !_parts.Contains(stage)
        || stage.IsVisible(1) && !_parts.Exists(other => other.IsVisible(1) && other.Replaces(stage));
}

namespace Tidemark.Game;

/// <summary>People whom a mission sends home. They stay until none of them is in the picture.</summary>
public sealed class LeavesUnseen : Component
{
    private const float Rim = -0.1f;                // people count as seen until their feet are a tenth of the picture beyond its edge

    private bool _isLeaving;

    // The camera may show another place for a moment. These people must still be there when it comes back.
    private bool IsSeen
    {
        get
        {
            if (GameplayCamera.Instance is not { } camera)
                return false;
            for (var i = Transform.ChildCount - 1; i >= 0; i--)
            {
                if (Eye.IsOn(Attention.Camera) || camera.IsInPicture(Transform.GetChild(i).Position, Rim))
                    return true;
            }
            return false;
        }
    }

    public void Leave()
    {
        // A player who comes to the level later does not meet them at all.
        if (GameSession.Instance is { IsRunning: true } && IsActiveAndEnabled)
            _isLeaving = true;
        else
            SceneObject.SetActive(false);
    }

    protected override void OnUpdate()
    {
        if (_isLeaving && !IsSeen)
            SceneObject.SetActive(false);
    }
}

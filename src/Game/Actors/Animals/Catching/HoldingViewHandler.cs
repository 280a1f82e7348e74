using System.Numerics;

namespace Tidemark.Game;

/// <summary>Carries one animal in the arms.</summary>
public sealed class HoldingViewHandler : Component, IAnimalViewHandler
{
    private static readonly int InArms = Animator.Id("InArms");

    [Authored] private CharacterAnimator _playerAnimator = null!;
    [Authored] private PlayerAnimalCatcher _animalCatcher = null!;
    [Authored] private Transform _arms = null!;                 // where the animal lies
    [Authored] private CatchingType _typeStateHandler = CatchingType.SingleAnimal;

    public bool IsAnimalCanBeCought(AnimalCatchTarget target) => target.CatchingType == _typeStateHandler && _animalCatcher.CoughtAnimals.Count == 0;

    public void AddAnimalView(AnimalCatchTarget target)
    {
        _playerAnimator.DoCharacterAction(CharacterAction.Holding);
        // The hero's arms stay around the animal, whatever he does meanwhile.
        _playerAnimator.SetFloat(InArms, 1);
        var figure = FakeAnimalFactory.Instance.Create(target.FarmAnimal.Type, _arms);
        (figure.Transform.LocalPosition, figure.Transform.LocalRotation, figure.Transform.LocalScale) = (Vector3.Zero, Quaternion.Identity, Vector3.One);
        _animalCatcher.CoughtAnimals.Add(new CoughtAnimal(target.GetAnimalResourceType, target.FarmAnimal.Type, figure));
    }

    public void ResetView()
    {
        _playerAnimator.SetFloat(InArms, 0);
        foreach (var animal in _animalCatcher.CoughtAnimals)
            animal.FakeAnimalScript?.Destroy();
    }

    public void RemoveCount(int count) => _animalCatcher.SetDefaultState();
}
